#pragma once

#include <string>

namespace voyage {

enum class TutorialId;

/// Marks moments for the service that records sessions; the local one keeps the marks and takes no pictures. Remote
/// variables switch it, and while it is off every call does nothing.
namespace SmartlookControl {
/// After each connection; only then is the switch read.
void InitRecording();
void RecordPurchase(const std::string& i_ProductId);
void RecordLevelStart(const std::string& i_Location);
void RecordTutorialId(TutorialId i_Id);
void RecordError(const std::string& i_ErrorType, const std::string& i_Description, const std::string& i_Location);
}  // namespace SmartlookControl

}  // namespace voyage
