#pragma once

#include <string>

#include "engine/scene/members.h"
#include "game/storage/tvk_serializer_class.h"

namespace voyage {

/// A value that is watched until it stands in a certain relation to its target: what achievements and missions have in
/// common.
struct TrackedGoal : Record, ITvkSerializable {
    enum class OBJECTIVE { MORE, LESS, EQUAL, EQUAL_LESS, EQUAL_MORE };
    /// What it listens to. The game reports nothing under any of these.
    enum class TypeID { NONE = 0, Type_01 = 2, Type_02 = 3 };

    /// Answers whether it is unlocked. One that is stays as it is.
    bool UpdateValue(float i_Value);
    void ForceUnlock();
    virtual void Reset();
    float Progression() const { return (m_CurrentValue - m_InitialValue) / m_FinalFalue; }

    void Describe(Members& members) override;

    bool m_Unlocked = false;
    bool m_Delete = false;
    bool m_Incremantal = false;  ///< values add up; otherwise each replaces the last
    std::string m_Name;
    std::string m_Description;
    float m_InitialValue = 0;
    float m_FinalFalue = 1;
    float m_CurrentValue = 0;
    OBJECTIVE m_OBJECTIVE = OBJECTIVE::EQUAL;
    TypeID m_Type = TypeID::NONE;

protected:
    // One after the other, enumerations as their numbers.
    template <class... Values>
    static void Read(BinaryReader& reader, Values&... values) {
        (ReadValue(reader, values), ...);
    }
    template <class... Values>
    static void Write(BinaryWriter& writer, const Values&... values) {
        (TvkSerializer<Stored<Values>>::Write(writer, static_cast<Stored<Values>>(values)), ...);
    }

private:
    template <class T>
    using Stored = std::conditional_t<std::is_enum_v<T>, int, T>;

    template <class T>
    static void ReadValue(BinaryReader& reader, T& value) {
        Stored<T> stored{};
        value = static_cast<T>(TvkSerializer<Stored<T>>::Read(reader, stored));
    }

    bool IsReached() const;
};

const std::vector<EnumerationWord>& WordsOf(const TrackedGoal::OBJECTIVE*);
const std::vector<EnumerationWord>& WordsOf(const TrackedGoal::TypeID*);

}  // namespace voyage
