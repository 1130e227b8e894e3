#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/scene/members.h"

namespace voyage {

/// How a value gets from one key to the next.
enum class Ease {
    SOFT,  ///< starts and ends gently
    LINE,  ///< evenly
    STEP,  ///< not at all before the next key
    IN,    ///< starts gently
    OUT    ///< ends gently
};
/// The way covered, 0 to 1, after that part of the time.
float Eased(Ease ease, float part);

struct CurveKey {
    float m_Time = 0;
    float m_Value = 0;
    Ease m_Ease = Ease::LINE;  ///< towards this key

    friend bool operator==(const CurveKey&, const CurveKey&) = default;
};

/// A value over time, or over anything else. Keeps its first value before the first key and its last one after the
/// last. Content writes one as "0 0, 0.6 1", with "soft" in front when it shall not be straight between its keys.
class Curve {
public:
    Curve() = default;
    /// The keys in the order of their times.
    explicit Curve(std::vector<CurveKey> keys) : m_Keys(std::move(keys)) {}

    float Evaluate(float time, float withoutKeys = 0) const;
    const std::vector<CurveKey>& Keys() const { return m_Keys; }
    /// The time of the last key; 0 without keys.
    float Length() const { return m_Keys.empty() ? 0 : m_Keys.back().m_Time; }

    friend bool operator==(const Curve&, const Curve&) = default;

private:
    std::vector<CurveKey> m_Keys;
};

struct GradientKey {
    float m_Place = 0;
    Color m_Color;

    friend bool operator==(const GradientKey&, const GradientKey&) = default;
};

/// Colours that run into each other. Content writes one as "0 #FFFFFF, 1 #203040".
class Gradient {
public:
    Gradient() = default;
    explicit Gradient(std::vector<GradientKey> keys) : m_Keys(std::move(keys)) {}

    Color Evaluate(float place) const;
    const std::vector<GradientKey>& Keys() const { return m_Keys; }

    friend bool operator==(const Gradient&, const Gradient&) = default;

private:
    std::vector<GradientKey> m_Keys;
};

const std::vector<EnumerationWord>& WordsOf(const Ease*);
const ValueType& TypeOf(const Curve*);
const ValueType& TypeOf(const Gradient*);

}  // namespace voyage
