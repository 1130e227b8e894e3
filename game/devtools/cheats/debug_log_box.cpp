/*
 * Keeps the latest log lines and shows them in a box created on demand; lines arriving while it is
 * hidden appear when it opens.
 */
#include "game/devtools/cheats/debug_log_box.h"

#include <deque>

#include "engine/base/log.h"
#include "engine/base/per_run.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/text.h"
#include "game/core/windows/window_manager.h"
#include "game/storage/resources_asset.h"

namespace voyage {
namespace {

// The 14th line pushes out the oldest.
constexpr std::size_t MAX_LOGS = 13;

PerRun<std::deque<std::string>> m_Logs;
PerRun<Ref<SceneObject>> m_LogBox;

void Refresh() {
    if (!DebugLogBox::IsShown())
        return;
    std::string text;
    for (const std::string& line : *m_Logs)
        text += line + "\n";
    (*m_LogBox)->GetBelow<Text>()->SetText(text);
}

}  // namespace

void DebugLogBox::ShowBox() {
    // A second box would replace the reference to the first, which HideBox could then no longer
    // remove.
    if (IsShown())
        return;
    *m_LogBox = &ResourcesAsset("LogBox").Instantiate(WindowManager::Instance()->GetWindowRoot());
    Refresh();
}

void DebugLogBox::HideBox() {
    // The reference is not reset here; IsShown relies on it turning empty once its object is
    // destroyed.
    if (IsShown())
        DestroyNow(**m_LogBox);
}

bool DebugLogBox::IsShown() {
    return static_cast<bool>(*m_LogBox);
}

void DebugLogBox::AddLog(const std::string& line) {
    Log::Info(line);
    m_Logs->push_back(line);
    if (m_Logs->size() > MAX_LOGS)
        m_Logs->pop_front();
    Refresh();
}

void DebugLogBox::ClearLogs() {
    m_Logs->clear();
    Refresh();
}

}  // namespace voyage
