#pragma once

#include "engine/content/content_folder.h"
#include "engine/content/element.h"

namespace voyage {

/// Looks for everything in the SVG pictures that the game would leave out or draw wrongly without a word, and compares
/// each folder's index with its pictures.
void CheckPictures(const ContentFolder& content, Problems& problems);

/// What is wrong with one picture.
std::vector<std::string> CheckSvg(std::string_view svg);

}  // namespace voyage
