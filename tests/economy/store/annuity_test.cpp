/*
 * Checks packs that deliver a reward on each of several days. Buy() adds such a pack directly,
 * without the store, and After() moves the device clock and lists the deliveries that wait.
 * Deliveries go by the calendar and pile up until they are taken, so the expected lists grow from
 * call to call within a test.
 */
#include "game/economy/store/annuity_manager.h"
#include "tests/economy/store/store_fixture.h"

namespace voyage {
namespace {

class AnnuityTest : public StoreTest {
protected:
    void Buy(LP_PackID id, int days) {
        LP_PackData pack;
        pack.m_AnnuityDays = days;
        pack.m_AnnuityRewards = Reward::ParseReward("coin,15", false);
        m_Annuities->AddAnnuity(id, pack);
    }
    /// "1/7 2/7 ": what waits after so many more hours.
    std::string After(int hours) {
        DeviceClock::Move(TimeSpan::FromHours(hours));
        // Called for its effect: it brings the list up to the new time before that is read.
        m_Annuities->GetAnnuityAmount();
        std::string days;
        for (const AnnuityData& day : m_Annuities->GetAnnuities())
            days +=
                std::to_string(day.m_TotalDays - day.m_RemainingDays + 1) + "/" + std::to_string(day.m_TotalDays) + " ";
        return days;
    }

    Ref<AnnuityManager> m_Annuities = AnnuityManager::Instance();
};

TEST_F(AnnuityTest, EachDayOfTheCalendarBringsOneDeliveryAlsoAfterDaysAway) {
    EXPECT_EQ(After(0), "");
    Buy(LP_PackID::PKG_TICKETS_0099, 2);
    Buy(LP_PackID::PKG_TICKETS_0199, 3);
    // The fixture's clock starts at 10:00, so 13 hours lead to 23:00 and one more to the next day.
    EXPECT_EQ(After(13), "");
    EXPECT_EQ(After(1), "1/2 1/3 ");

    const AnnuityData first = m_Annuities->GetAnnuities().front();
    EXPECT_TRUE(m_Annuities->OnAnnuityTaken(first));
    const Json saved = m_Annuities->Serialize();
    m_Annuities->ResetData();
    m_Annuities->DeserializeV2(saved);
    // That a delivery was taken has to survive saving, or it could be taken again after loading.
    EXPECT_FALSE(m_Annuities->OnAnnuityTaken(first));
    EXPECT_EQ(After(24 * 365), "1/3 2/2 2/3 3/3 ");
}

TEST_F(AnnuityTest, BoughtAgainItGoesOnForTheDaysOfBoth) {
    After(0);
    Buy(LP_PackID::PKG_TICKETS_0099, 2);
    EXPECT_EQ(After(24), "1/2 ");
    // Two days bought on top of two make a series of four. The first delivery keeps its old total,
    // hence "1/2" before "2/4"; a purchase after the fourth day begins a new series.
    Buy(LP_PackID::PKG_TICKETS_0099, 2);
    EXPECT_EQ(After(24 * 9), "1/2 2/4 3/4 4/4 ");
    Buy(LP_PackID::PKG_TICKETS_0099, 2);
    EXPECT_EQ(After(24), "1/2 2/4 3/4 4/4 1/2 ");
}

}  // namespace
}  // namespace voyage
