#pragma once

#include <memory>
#include <vector>

namespace voyage {

enum class LocID;
class BaseQuest;
class Json;
struct EnumerationWord;

/// The manager and the views that show a quest hold it together.
using QuestPtr = std::shared_ptr<BaseQuest>;

/// Saved games hold these numbers; `Count` is no kind.
enum class QuestType {
    Cards,
    Clear,
    Collect,
    Combo,
    GlobalMatch,
    ScoreMatch,
    Unlock,
    Count,
    CurrencyMatch,
    StarCollection,
    PlayLevels,
    WinLevels,
    SpecificLevel
};
const std::vector<EnumerationWord>& WordsOf(const QuestType*);

/// The steps of events have `None`.
enum class QuestDifficulty { Easy, Medium, Hard, Count, None };
const std::vector<EnumerationWord>& WordsOf(const QuestDifficulty*);

/// The class and the texts of one kind of quest.
struct QuestKind {
    QuestType m_Type;
    QuestPtr (*m_Make)();
    LocID m_Title;
    LocID m_Description;
    LocID m_DescriptionIfWinsOnly;
    LocID m_ShortForAnyCity;
    LocID m_ShortForOneCity;

    /// What is no kind counts as collecting.
    static const QuestKind& Of(QuestType type);
};

/// A quest from its record in a save document of that version; null when the record names no kind.
QuestPtr ReadQuest(const Json& record, int version);

}  // namespace voyage
