#pragma once

#include <string>
#include <string_view>

namespace voyage {

/// Letters to our support, as links for the player's mail program.
namespace SupportMail {
/// Subject and body are remote texts: they are percent-encoded, but a "%0A" that they hold stays.
std::string GetLink(std::string_view subject, std::string_view body);
/// Room to write in, then who writes and on what; ready to follow such a link.
std::string GetSignature();
}  // namespace SupportMail

}  // namespace voyage
