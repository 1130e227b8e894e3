#pragma once

#include "engine/base/callback.h"
#include "game/core/managers/singleton.h"

namespace voyage {

class BinaryReader;
class BinaryWriter;

/// The player's two switches for sound. The saved game holds them while the player is logged in. Before that the title
/// sounds as it did for whoever played last. Lives as long as the game.
class OptionsManager : public Singleton<OptionsManager, Lifetime::GAME> {
public:
    void Describe(Members& members) override;

    bool IsSfxActive() const;
    void SetSfxActive(bool active);
    bool IsMusicActive() const;
    void SetMusicActive(bool active);
    // What the player's tap on a switch does; it is saved at once.
    void ToggleSfx();
    void ToggleMusic();
    /// After such a tap. The options can lie over a pause, which shows the switches, too.
    Event<> m_Toggled;

    /// Makes the audio manager follow the switches.
    void InitMusicSfx();

protected:
    void Started() override;

private:
    void LoadGame(BinaryReader& reader);
    void SaveGame(BinaryWriter& writer);
    void ResetData();
    void OnToggled();

    bool m_IsSfxActive = true;  ///< on this device
    bool m_IsMusicActive = true;
};

}  // namespace voyage
