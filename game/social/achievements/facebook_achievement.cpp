/*
 * Fills in an achievement's texts for a city and writes the small HTML pages whose Open Graph tags
 * describe it. Name, picture and description are patterns: the first two take the city's enum
 * name, the description takes the name of a world. Both page writers combine these with the
 * server's address, and their files and the URLs inside them have to follow the same naming.
 */
#include "game/social/achievements/facebook_achievement.h"

#include <utility>

#include "engine/data/files.h"
#include "engine/data/markup.h"
#include "game/core/values/enum_utils.h"
#include "game/core/values/string_extension.h"
#include "game/player/level_manager.h"

namespace voyage {
namespace {

// The tags keep the order of the list. Values are escaped, so a quotation mark in a title can't
// end the attribute; property names go in as they are and must be plain.
std::string Page(std::initializer_list<std::pair<std::string, std::string>> properties) {
    std::string page =
        "<html>\n\t<head prefix=\"og: http://ogp.me/ns# fb: http://ogp.me/ns/fb# game: http://ogp.me/ns/game#\">\n";
    for (const auto& [name, value] : properties)
        page += "\t\t<meta property=\"" + name + "\" content=\"" + Markup::EscapeHtml(value) + "\"/>\n";
    return page + "\t</head>\n</html>\n";
}

}  // namespace

void FacebookAchievement::Describe(Members& members) {
    members.Field("m_Name", m_Name);
    members.Field("m_Title", m_Title);
    members.Field("m_Description", m_Description);
    members.Field("m_ImageName", m_ImageName);
    members.Field("m_Points", m_Points);
    members.Field("m_CityIndexOffset", m_CityIndexOffset);
    members.Field("m_CreateForEveryLevel", m_CreateForEveryLevel);
}

// Without a city the name is returned unformatted. FacebookAchievementManager uses the result as
// its key, and it is also part of the file name and the URL.
std::string FacebookAchievement::GetName(City i_City) const {
    return i_City == City::None ? m_Name : StringExtension::Format(m_Name, {EnumUtils::GetName(i_City)});
}

std::string FacebookAchievement::GetImage(City i_City) const {
    return StringExtension::Format(m_ImageName, {EnumUtils::GetName(i_City)});
}

// The offset lets an achievement for one city speak of another world: with an offset of 1, a city
// at index 2 gives the name of the world at index 3. Past the last world the description gets an
// empty text in place of "{0}".
std::string FacebookAchievement::GetCityName(City i_City) const {
    const WorldInfos* world =
        LevelManager::Instance()->GetWorld(AssetBundleUtility::GetIndexFromCity(i_City) + m_CityIndexOffset);
    return world ? world->GetName(false) : "";
}

std::string FacebookAchievement::GetDescription(City city) const {
    return StringExtension::Format(m_Description, {GetCityName(city)});
}

std::filesystem::path FacebookAchievement::GetFilePath(const std::filesystem::path& i_Directory,
                                                       const std::string& i_Kind, City i_City) const {
    // The same kind, name and ending are spelled out again in the "og:url" of both page writers,
    // so a change here must be made there too.
    return i_Directory / (i_Kind + GetName(i_City) + ".html");
}

void FacebookAchievement::CreateAchievementHTML(const std::filesystem::path& i_Directory,
                                                const std::string& i_ServerPath, const std::string& i_AppId,
                                                City i_City) const {
    // The picture is expected beside the page, directly under the server path; the manager's
    // HandPageToOwnServer puts it there.
    Files::Write(GetFilePath(i_Directory, "Achievement", i_City),
                 Page({{"og:type", "game.achievement"},
                       {"og:url", i_ServerPath + "/Achievement" + GetName(i_City) + ".html"},
                       {"og:title", m_Title},
                       {"og:description", GetDescription(i_City)},
                       {"og:image", i_ServerPath + "/" + GetImage(i_City) + ".png"},
                       {"game:points", std::to_string(m_Points)},
                       {"fb:app_id", i_AppId}}));
}

void FacebookAchievement::CreateFeedHTML(const std::filesystem::path& i_Directory, const std::string& i_ServerPath,
                                         const std::string& i_AppId, City i_City) const {
    // Unlike the achievement's page, this one carries no points but states the picture's size, 256
    // by 256, whatever m_ImageName refers to. A picture of another size needs other numbers here.
    Files::Write(GetFilePath(i_Directory, "Feed", i_City),
                 Page({{"og:url", i_ServerPath + "/Feed" + GetName(i_City) + ".html"},
                       {"og:title", m_Title},
                       {"og:description", GetDescription(i_City)},
                       {"og:type", "games.celebrate"},
                       {"og:image", i_ServerPath + "/" + GetImage(i_City) + ".png"},
                       {"og:image:width", "256"},
                       {"og:image:height", "256"},
                       {"og:determiner", "auto"},
                       {"fb:app_id", i_AppId}}));
}

}  // namespace voyage
