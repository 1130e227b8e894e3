#pragma once

namespace voyage {

class Json;
class Members;
class SavedSection;

/// A city or landmark that the player has finished, or won the last star of.
struct FinishedPlace {
    int m_World = 0;  ///< 0 for none
    bool m_IsLandmark = false;
    bool m_IsLastLevelNew = false;
};

/// What the next map has to do and to show: where the player goes from there, always noted as a whole by whoever leads
/// him on, and what has opened that he hasn't seen yet. The latter is saved with his game.
class MapNotes {
public:
    static constexpr int NONE = -1;

    /// A level of the selected city or landmark, or `NONE` to stay there; and whether its preview opens. After the last
    /// level that is the next city.
    void SetNextStop(int i_Level, bool i_ShowPreview);
    void ForgetNextStop() { SetNextStop(NONE, false); }
    int ShowNextLevel() const { return m_ShowNextLevel; }
    bool ShowPreview() const { return m_ShowPreview; }
    bool NextFromLastLevel() const { return m_NextFromLastLevel; }
    /// It has opened, or a lesson comes in its place.
    void CallOffPreview() { m_ShowPreview = false; }

    /// Finds out how far the player has come. A city that he has reached opens before his eyes.
    void RefreshProgression();
    /// Asks the operator's values which cities are open, between two maps. One that opens now is shown so, too.
    void RefreshOpenCities();
    bool ShowUnlockVoyage() const { return m_ShowUnlockVoyage; }
    void OnCityShown() { m_ShowUnlockVoyage = false; }
    /// So does the next level.
    void OnLevelUnlocked() { m_CanShowProgression = true; }
    bool CanShowProgression() const { return m_CanShowProgression; }
    void OnLevelShown() { m_ShowNextLevel = NONE; }
    /// The player is where he goes, and sees all that is open.
    void OnMapSettled();

    FinishedPlace m_FinishedPlace;  ///< until the player has read of it

    void Write(Json& document) const;
    /// A document without them has shown all.
    void Read(const SavedSection& document);
    void Describe(Members& members);

private:
    int m_ShowNextLevel = NONE;
    bool m_ShowPreview = false;
    bool m_NextFromLastLevel = false;
    bool m_ShowUnlockVoyage = false;
    bool m_CanShowProgression = false;
};

}  // namespace voyage
