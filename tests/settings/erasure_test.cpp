/*
 * Checks how the extent of an erasure is read from two stored notes, the present one and that of
 * the version before.
 */
#include "game/settings/privacy/erasure.h"

#include "engine/data/preferences.h"
#include "game/settings/data_values.h"
#include "tests/core/game_fixture.h"

namespace voyage {
namespace {

using ErasureTest = GameTest;

TEST_F(ErasureTest, WithoutANoteNothingOfOthersGoes) {
    using enum Erasure::Extent;
    // Where both are set the present one decides: "0" beside "1" gives ALL. Text that names no
    // known extent gives none at all.
    const struct {
        const char *m_Note, *m_NoteOfVersionBefore;
        std::optional<Erasure::Extent> m_Extent;
    } cases[] = {{"", "", {}},    {"", "1", PROFILE}, {"", "0", ALL},
                 {"0", "1", ALL}, {"2", "", GUEST},   {"of a later version", "", {}}};
    for (const auto& [note, noteOfVersionBefore, extent] : cases) {
        DataBag::GDPR::ErasureExtent().SetText(note);
        Preferences::Get().Set("DataBag_GDPR/ErasureLeavesGuest", noteOfVersionBefore);
        EXPECT_EQ(Erasure::GetExtent(), extent) << note << "/" << noteOfVersionBefore;
    }
}

}  // namespace
}  // namespace voyage
