#pragma once

#include <filesystem>
#include <string>

#include "engine/scene/members.h"
#include "game/storage/asset_bundle_utility.h"

namespace voyage {

/// What the social network shows of an achievement or a story, and the page from which it learns that. A record may
/// stand for one in every city; "{0}" in its name, picture and description then stands for the city.
class FacebookAchievement : public Record {
public:
    using City = AssetBundleUtility::City;
    static constexpr int MAX_ACHIEVEMENT_SCORE = 1000;

    std::string GetName(City i_City) const;
    std::string GetImage(City i_City) const;
    /// Of the world that lies `m_CityIndexOffset` further on; empty when there is none.
    std::string GetCityName(City i_City) const;
    bool IsValid() const { return m_Points >= 1 && m_Points <= MAX_ACHIEVEMENT_SCORE; }
    /// The kind is "Achievement" or "Feed".
    std::filesystem::path GetFilePath(const std::filesystem::path& i_Directory, const std::string& i_Kind,
                                      City i_City) const;
    void CreateAchievementHTML(const std::filesystem::path& i_Directory, const std::string& i_ServerPath,
                               const std::string& i_AppId, City i_City) const;
    void CreateFeedHTML(const std::filesystem::path& i_Directory, const std::string& i_ServerPath,
                        const std::string& i_AppId, City i_City) const;

    void Describe(Members& members) override;

    std::string m_Name;
    std::string m_Title;
    std::string m_Description;
    std::string m_ImageName;  ///< in content/achievements, without ".png"
    int m_Points = 0;
    int m_CityIndexOffset = 0;
    bool m_CreateForEveryLevel = false;

private:
    std::string GetDescription(City city) const;
};

}  // namespace voyage
