#pragma once

#include <utility>

namespace voyage {

/// State that belongs to a class, set back to its first value whenever an engine starts. The only kind of mutable
/// static there is, so that tests and restarts begin clean.
class PerRunBase {
public:
    PerRunBase(const PerRunBase&) = delete;
    /// Called by the engine when it starts.
    static void ResetAll();

protected:
    PerRunBase();
    ~PerRunBase() = default;
    virtual void Reset() = 0;

private:
    PerRunBase* m_Next;
};

template <class T>
class PerRun final : public PerRunBase {
public:
    PerRun() = default;
    explicit PerRun(T first) : m_First(first), m_Value(std::move(first)) {}

    PerRun& operator=(T value) {
        m_Value = std::move(value);
        return *this;
    }
    operator const T&() const { return m_Value; }
    T& operator*() { return m_Value; }
    T* operator->() { return &m_Value; }

private:
    void Reset() override { m_Value = m_First; }

    T m_First{};
    T m_Value{};
};

}  // namespace voyage
