#pragma once

#include <memory>
#include <string>
#include <string_view>

#include "engine/scene/members.h"

namespace voyage {

class SoundFile;

/// A sound of the content: cheap to copy, equal when it is the same sound. Short sounds stay decoded once they were
/// heard, long ones are read while they play.
class SoundClip {
public:
    SoundClip() = default;
    explicit SoundClip(std::shared_ptr<SoundFile> file) : m_File(std::move(file)) {}
    /// "ui_clic", "city/paris". Empty when there is none.
    static SoundClip Named(std::string_view name);

    explicit operator bool() const { return m_File != nullptr; }
    const std::string& Name() const;
    int SampleCount() const;
    int SampleRate() const;
    float Length() const;  ///< in seconds
    const std::shared_ptr<SoundFile>& GetFile() const { return m_File; }

    friend bool operator==(const SoundClip&, const SoundClip&) = default;

private:
    std::shared_ptr<SoundFile> m_File;
};

const ValueType& TypeOf(const SoundClip*);

}  // namespace voyage
