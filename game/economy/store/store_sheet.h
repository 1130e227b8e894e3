#pragma once

#include "game/core/windows/service_sheet.h"
#include "platform/store/local_store.h"

namespace voyage {

class Text;

/// The local store asks whether the player pays vouchers for something.
class StoreSheet : public ServiceSheet {
public:
    static void Ask(const LocalStore::Order& order);

    void Describe(Members& members) override;

private:
    void Show(const LocalStore::Order& order);
    void OnClickPay();
    void Ended() override;

    Ref<Text> m_Product, m_Description, m_Price, m_Left, m_Note;
    Ref<EventButton> m_PayButton;
    bool m_IsConfirmed = false;
};

}  // namespace voyage
