/*
 * Checks that ids survive being joined into one text, even if they are empty or contain the
 * separator or quotes, and that plainer texts of earlier versions can still be read.
 */
#include "game/player/id_list.h"

#include <gtest/gtest.h>

namespace voyage {
namespace {

using Ids = std::vector<std::string>;

TEST(IdListTest, KeepsEveryId) {
    for (const Ids& ids : {Ids{}, {""}, {"a", "b"}, {"May, 2026", "", "\"quoted\", too", "a\"b", ","}, {"", ""}})
        EXPECT_EQ(IdList::Read(IdList::Write(ids, ','), ','), ids) << IdList::Write(ids, ',');
}

TEST(IdListTest, ReadsWhatEarlierVersionsSaved) {
    EXPECT_EQ(IdList::Read("spring,summer", ','), (Ids{"spring", "summer"}));
    // Separators at the ends yield no empty ids here.
    EXPECT_EQ(IdList::Read(",welcome,parcel,", ','), (Ids{"welcome", "parcel"}));
    EXPECT_EQ(IdList::Read("\"half,done", ','), (Ids{"\"half", "done"}));
}

}  // namespace
}  // namespace voyage
