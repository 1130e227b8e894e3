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
    Log::LeaveTerminal();
    options.m_Display = Engine::Display::NONE;
    Engine engine(options);
    RegisterGameComponents(engine.Types());
    const ContentFolder content(options.m_Content);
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
    if (report.m_Problems.empty())
        RequireWholeContent(options.m_Content);  // no player could start the game
    return report.m_Problems.empty();
}

}  // namespace voyage
