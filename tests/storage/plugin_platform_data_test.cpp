/*
 * Checks what encrypted plugin data still answers when its list is damaged: values read before the
 * damage remain, later ones are missing.
 */
#include "game/storage/plugin_platform_data.h"

#include "engine/data/binary.h"
#include "engine/data/bytes.h"
#include "game/core/values/data_transform.h"
#include "tests/core/game_fixture.h"

namespace voyage {
namespace {

using PluginPlatformDataTest = GameTest;

TEST_F(PluginPlatformDataTest, TheEncryptedListAnswersWithWhatStandsBeforeADamage) {
    BinaryWriter list;
    // The count claims two billion pairs, but two and a half follow. "Shop:Key" keeps its first
    // value, and "Shop:Cut", which has no value, doesn't exist.
    list.Write<std::int32_t>(2'000'000'000);
    for (const char* text : {"Shop:Key", "first", "Shop:Key", "second", "Shop:Cut"})
        list.WriteText(text);
    Errors::Expect("failed to load plugin data");
    const auto data = PluginPlatformData::FromEncrypted(ToBase64(DataTransform::Encrypt(list.Bytes())));
    EXPECT_EQ(data.GetData("Shop", "Key"), "first");
    EXPECT_EQ(data.GetData("shop", "Key"), "");
    EXPECT_FALSE(data.HasData("Shop", "Cut"));
}

}  // namespace
}  // namespace voyage
