#pragma once

#include <cstdint>

namespace voyage {

/// Names one object for as long as it lives; never given out twice.
struct LinkId {
    std::uint32_t m_Slot = 0;
    std::uint32_t m_Turn = 0;

    friend bool operator==(const LinkId&, const LinkId&) = default;
};

/// Base of everything that a `Ref` can point at and that can own callbacks. When such an object goes, all that points
/// at it reads as empty.
class Linked {
public:
    Linked(const Linked&) = delete;
    Linked& operator=(const Linked&) = delete;
    virtual ~Linked();

    LinkId Link() const { return m_Link; }

protected:
    Linked();
    /// Empties every link now, while the object itself still stands.
    void Unlink();

private:
    LinkId m_Link;
};

/// The object, or null when it is gone.
Linked* FindLinked(LinkId link) noexcept;

}  // namespace voyage
