/*
 * Turns each name listed below into an inline function that asks `Get` for the value of that name
 * and returns the reference. Nothing is kept between calls, so each call looks the name up again.
 * A name listed here but lacking in the JSON file still compiles, and throws once its function is
 * called.
 */
#pragma once

#include "game/settings/data_bag.h"

/// The game's own values by name, so that the compiler finds a misspelt one: `DataBag::GDPR::Consented()`.
namespace voyage::DataBag {

// `#name` makes a text of the name, and the compiler joins it to the group: `DATA_VALUE("GDPR/",
// Consented)` gives `Consented()`, which returns `Get("GDPR/Consented")`. So the group must be a
// string literal.
#define DATA_VALUE(group, name)  \
    inline DataValue& name() {   \
        return Get(group #name); \
    }

DATA_VALUE("", UserArgument)
DATA_VALUE("", UserIntent)

namespace GDPR {
// The macro can't see the namespace around it, so group and namespace have to be kept alike by
// hand.
DATA_VALUE("GDPR/", ConfirmationStringWasCorrect)
DATA_VALUE("GDPR/", ConfirmDeleteInputField)
DATA_VALUE("GDPR/", ConfirmRequestInputField)
DATA_VALUE("GDPR/", Consent_Processing)
DATA_VALUE("GDPR/", Consented)
DATA_VALUE("GDPR/", DataScreenHeader)
DATA_VALUE("GDPR/", DataScreenModeSelect)
DATA_VALUE("GDPR/", ErasureExtent)
DATA_VALUE("GDPR/", ErasureOf)
DATA_VALUE("GDPR/", ErasureQuestion)
DATA_VALUE("GDPR/", HomeOrBack)
DATA_VALUE("GDPR/", Hyperlink_Claim_1URLTemplate)
DATA_VALUE("GDPR/", Hyperlink_Claim_2FinalLinkTemplate)
DATA_VALUE("GDPR/", Hyperlink_Claim_3SimplifiedDisplayedURL)
DATA_VALUE("GDPR/", Hyperlink_Claim_4CompleteHyperlink)
DATA_VALUE("GDPR/", Hyperlink_Claim_5CustomizedURL)
DATA_VALUE("GDPR/", Hyperlink_GDPR)
DATA_VALUE("GDPR/", Hyperlink_Privacy)
DATA_VALUE("GDPR/", ModeError_Reason)
DATA_VALUE("GDPR/", ModeError_Title)
DATA_VALUE("GDPR/", PortabilityClaimOwner)
DATA_VALUE("GDPR/", PortabilityLastClaimCode)
DATA_VALUE("GDPR/", RequestDataConfirmationCode)
DATA_VALUE("GDPR/", UserIsTerminated)
DATA_VALUE("GDPR/", WhatToTypeForRequest)
}  // namespace GDPR

namespace PlayerState {
DATA_VALUE("PlayerState/", FacebookID)
DATA_VALUE("PlayerState/", IdentityApplicationToken)
DATA_VALUE("PlayerState/", IDFA)
DATA_VALUE("PlayerState/", IDFV)
DATA_VALUE("PlayerState/", KochavaId)
DATA_VALUE("PlayerState/", LeanplumId)
DATA_VALUE("PlayerState/", PersistentID)
}  // namespace PlayerState

#undef DATA_VALUE

}  // namespace voyage::DataBag
