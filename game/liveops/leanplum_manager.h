#pragma once

#include <string>

#include "engine/base/callback.h"
#include "game/core/singleton.h"

namespace voyage {

/// Remote variables and the files of the balance. There are none yet.
class LeanplumManager : public Singleton<LeanplumManager> {
public:
    /// False: there are no offers yet.
    bool CheckOfferPack(const std::string& /*i_Location*/, const Callback<>& /*i_Callback*/) { return false; }
    bool IsDownloadInProgress() const { return false; }
    template <class T>
    T GetLeanplumCodeValue(const std::string& /*i_Key*/) const {
        return T();
    }
    /// Players with no more coins than this count as short of them.
    int GetCalculatedBalanceThreasholdValue() const { return 0; }
};

}  // namespace voyage
