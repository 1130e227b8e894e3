#pragma once

#include <string>

#include "engine/base/callback.h"
#include "engine/base/ref.h"

namespace voyage {

class BaseQuest;
class Image;
class ProgressBar;

/// What the views of quests and events have in common.
namespace QuestBar {

/// Lets the bar run through the whole width that its layout gives it, from a round dot on.
void Setup(ProgressBar& bar, int goal, bool inPercent);
/// Shows what the last level has brought; a quest that had nothing before fills the bar from the start.
void ShowProgress(ProgressBar& bar, const BaseQuest& quest, const Callback<float>& done);

}  // namespace QuestBar

/// Puts a delivered picture into the image, and shows it. The image stays as it is when there is no such file.
void ShowDeliveredPicture(Image& image, const std::string& link);

}  // namespace voyage
