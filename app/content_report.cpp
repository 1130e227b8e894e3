#include "app/content_report.h"

#include <iostream>

#include "app/content_folder.h"
#include "engine/base/log.h"
#include "engine/content/content_check.h"
#include "game/board/levels/level_check.h"
#include "game/components.h"
#include "game/economy/store/shelf_check.h"
#include "game/liveops/check/delivery_check.h"
#include "game/liveops/leanplum_manager.h"
#include "game/storage/text_check.h"

namespace voyage {

bool PrintContentReport(Engine::Options options) {
    const ContentFolder content(options.m_Content);
    // The game doesn't read how things were made, and of what an operator writes the last that was sound is in force.
    const auto damage = content.FindDamage({"source", "liveops", "live_en.txt"});
    for (const std::string& fault : damage)
        std::cout << fault << '\n';
    if (!damage.empty())
        return false;  // the game would stop there, and so would the rest of the check
    RequireContent(options.m_Content);

    Log::LeaveTerminal();
    options.m_Display = Engine::Display::NONE;
    Engine engine(options);
    RegisterGameComponents(engine.Types());
    ContentReport report = CheckContent(content, engine.Types());
    LeanplumManager::Instance();  // reads the tables of the balance in its first frames
    for (int i = 0; i < 3; ++i)
        engine.Frame();
    for (const std::string& problem : CheckLevels(content))
        report.m_Problems.push_back(problem);
    for (const std::string& problem : CheckDeliveries(content))
        report.m_Problems.push_back(problem);
    for (const std::string& problem : CheckShelf(content))
        report.m_Problems.push_back(problem);
    for (const std::string& problem : CheckTexts())
        report.m_Problems.push_back(problem);
    for (const std::string& error : Errors::Take())
        report.m_Problems.push_back(error);
    for (const std::string& problem : report.m_Problems)
        std::cout << problem << '\n';
    for (const std::string& layout : report.m_StillToCome)
        std::cout << "still without its class: " << layout << '\n';
    return report.m_Problems.empty();
}

}  // namespace voyage
