/*
 * The tests cover the server as a whole: faults made on purpose, its clock, the bundles, developer
 * access, and above all what happens to its database. The fixture has a server running; tests that
 * need other settings or a broken file build their own LocalServer in the folder "other". There a
 * LocalServer often lives for one statement only, so that its database is closed before the test
 * touches the files and the next one has to open them afresh.
 */
#include <sys/resource.h>

#include <chrono>
#include <thread>

#include "engine/data/files.h"
#include "localserver/server_state.h"
#include "tests/localserver/server_fixture.h"

namespace voyage {
namespace {

TEST_F(ServerTest, FailsAsItIsTold) {
    m_Server.GetFaults().Set("/get-server-info", {.m_Status = 500, .m_Count = 2});
    for (const int expected : {500, 500, 200})
        EXPECT_EQ(Get("/get-server-info").m_Status, expected);
    // A count of 0 sets no limit, so this fault stays until it is cleared. It names no path and
    // therefore also meets "/guest-login".
    const Json fault = Json::Object({{"status", 408}, {"count", 0}});
    EXPECT_EQ(Send({"/administration/fault", "POST", {}, fault.Write()}).m_Status, 403);  // not signed
    EXPECT_EQ(Post("/administration/fault", fault).m_Status, 200);
    EXPECT_EQ(Get("/get-server-info").m_Status, 408);
    EXPECT_EQ(Post("/guest-login", {}).m_Status, 408);
    m_Server.GetFaults().Clear();
    EXPECT_EQ(Get("/get-server-info").m_Status, 200);
}

TEST_F(ServerTest, SteppedClientsCountTheDelaysThemselves) {
    m_Server.GetFaults().Set("/get-server-info", {.m_DelaySeconds = 2.5});
    const auto slow = m_Client.Send({.m_Url = m_Server.Address() + "/get-server-info"});
    m_Client.WaitForAnswers();
    // The delay runs in the time that is given to Step: at 2.4 the answer is held back although it
    // has arrived, at 2.5 it is handed over.
    m_Client.Step(2.4);
    EXPECT_FALSE(slow->IsDone());
    m_Client.Step(2.5);
    EXPECT_EQ(slow->Status(), 200);

    m_Server.GetFaults().Set("/get-server-info", {.m_DelaySeconds = Fault::FOR_EVER});
    const auto silent = m_Client.Send({.m_Url = m_Server.Address() + "/get-server-info"});
    m_Client.WaitForAnswers();
    m_Client.Step(1000);
    EXPECT_FALSE(silent->IsDone());
}

TEST_F(ServerTest, IsSilentToOthersUntilItIsStopped) {
    m_Server.GetFaults().Set("*", {.m_DelaySeconds = Fault::FOR_EVER, .m_Count = 0});
    // A client of its own, not the stepped one of the fixture, so the server itself has to keep
    // silent.
    HttpClient client;
    const auto call = client.Send({.m_Url = m_Server.Address() + "/get-server-info"});
    // Waits a tenth of a second at most, as no answer will come.
    client.WaitForAnswers(0.1);
    client.Step(0);
    EXPECT_FALSE(call->IsDone());
    // Has to return although a call is still being held without an answer.
    m_Server.Stop();
}

TEST_F(ServerTest, MovesItsClock) {
    const std::int64_t before = Get("/get-server-info").m_Body["timeMs"].AsLong();
    Post("/administration/move-clock", Json::Object({{"seconds", 90000}}));
    // 90,000 seconds are 90,000,000 milliseconds. The value may be larger, since the clock also
    // runs on between the two calls.
    EXPECT_GE(Get("/get-server-info").m_Body["timeMs"].AsLong(), before + 90000000);
}

TEST_F(ServerTest, ServesBundlesAndNothingElse) {
    // The quotes belong to the file: the body of an answer is read as JSON, and so the bundle has
    // to be a JSON text.
    Files::Write(m_Folder / "26000/android/rio/gameplay", R"("a bundle")");
    EXPECT_EQ(Get("/bundles/26000/android/rio/gameplay").m_Body.AsText(), "a bundle");
    // The link lies inside the served folder but leads out of it, so looking at the path for dots
    // is not enough.
    std::filesystem::create_directory_symlink("/etc", m_Folder / "link");
    // In the last target %2e%2e becomes .. when it is decoded, so it has to be judged after that.
    for (const char* target : {"/bundles/26000/android/rio/none", "/bundles/link/passwd", "/bundles//etc/passwd",
                               "/bundles/../../etc/passwd", "/bundles/%2e%2e/%2e%2e/etc/passwd"})
        EXPECT_EQ(Get(target).m_Status, 404) << target;
}

TEST_F(ServerTest, KeepsDevelopersOutUnlessStartedForThem) {
    ServerSettings settings = MakeSettings(m_Folder / "other");
    settings.m_HasAdministration = false;
    LocalServer closed(settings);
    closed.Start();
    for (const char* path : {"/administration/fault", "/add-joker", "/debug.delete-account"}) {
        const auto call = m_Client.Send({closed.Address() + path, "POST", {}, "{}"});
        m_Client.WaitForAnswers();
        m_Client.Step(0);
        EXPECT_EQ(call->Status(), 403) << path;
    }
    EXPECT_EQ(Get("/debug.nuke-db?token=").m_Status, 403);  // without a token in the settings nobody may
}

TEST_F(ServerTest, TellsThatItGetsNoPort) {
    // Built before the limit is lowered, because it needs files for its database. Only Start shall
    // fail.
    LocalServer server(MakeSettings(m_Folder / "other"));
    rlimit files{};
    getrlimit(RLIMIT_NOFILE, &files);
    // The upper limit stays as it was. Without privileges a process can't raise it again, and the
    // old limit could not be restored below.
    const rlimit none{0, files.rlim_max};
    setrlimit(RLIMIT_NOFILE, &none);
    EXPECT_THROW(server.Start(), std::runtime_error);
    setrlimit(RLIMIT_NOFILE, &files);
    // A failed start must leave the server in a state from which it can be started again.
    server.Start();
}

TEST_F(ServerTest, FallsBackToTheCopyOfItsDatabase) {
    ServerSettings settings = MakeSettings(m_Folder / "other");
    settings.m_DatabaseCopy = m_Folder / "other/copy.db";
    LocalServer(settings).Use([](ServerState& state) { state.m_Saves.Store("ann", {Json::Object(), "device"}); });
    const auto hasSave = [&] {
        bool isFound = false;
        LocalServer(settings).Use([&](ServerState& state) { isFound = state.m_Saves.Find("ann").has_value(); });
        return isFound;
    };
    // First the database is missing, then it is damaged; both times the save has to come from the
    // copy.
    std::filesystem::remove(settings.m_Database);
    EXPECT_TRUE(hasSave());
    Files::Write(settings.m_Database, "damaged");
    EXPECT_TRUE(hasSave());
    // The damaged file is kept under another name and not overwritten.
    EXPECT_EQ(Files::Read(m_Folder / "other/server.db.aside-1"), "damaged");

    for (const auto& file : {settings.m_Database, settings.m_DatabaseCopy})
        Files::Write(file, "damaged");
    // With no sound file left the server refuses to start. It must not begin with an empty
    // database, nor move the file away.
    EXPECT_THROW(hasSave(), std::runtime_error);
    EXPECT_EQ(Files::Read(settings.m_Database), "damaged");
}

TEST_F(ServerTest, ADatabaseThatCantBeOpenedIsNoDamagedOne) {
    ServerSettings settings = MakeSettings(m_Folder / "other");
    settings.m_DatabaseCopy = m_Folder / "other/copy.db";
    LocalServer(settings).Use([](ServerState& state) { state.m_Accounts.CreateGuest(); });
    const auto database = Files::Read(settings.m_Database);
    const auto inTheWay = m_Folder / "other/server.db-shm";  // SQLite can't make it, as on a full disk
    std::filesystem::create_symlink("elsewhere", inTheWay);
    // The copy would be usable, but taking it would set aside a database that is not damaged. The
    // bytes of the file must be the same afterwards.
    EXPECT_THROW(LocalServer{settings}, std::runtime_error);
    EXPECT_EQ(Files::Read(settings.m_Database), database);
    std::filesystem::remove(inTheWay);
    LocalServer(settings).Use(
        [](ServerState& state) { EXPECT_EQ(state.m_Database.Run("SELECT count(*) FROM users")[0][0].AsInt(), 1); });
}

TEST_F(ServerTest, TakesBackAChangeThatAKillHasCutOff) {
    ServerSettings settings = MakeSettings(m_Folder / "other");
    settings.m_DatabaseCopy = m_Folder / "other/copy.db";
    LocalServer(settings).Use([](ServerState& state) { state.m_Accounts.CreateGuest(); });
    const auto killed = m_Folder / "killed";
    std::filesystem::create_directory(killed);
    {
        Database copy = Database::OpenAsItIs(settings.m_DatabaseCopy);  // has a journal while it changes
        copy.Run("PRAGMA cache_size = 1");                              // so that the file changes at once
        // Never committed: the files are copied in the middle of the change, which leaves the same
        // picture as a program killed at that moment.
        const Database::Transaction change(copy);
        for (int i = 0; i < 100; ++i)
            copy.Run("INSERT INTO nonces VALUES (hex(randomblob(1000)))");
        std::filesystem::copy_file(settings.m_DatabaseCopy, killed / "server.db");
        // SQLite finds a journal by the name of its database, so both have to be renamed alike.
        // Without it the half-written change could not be taken back.
        std::filesystem::copy_file(settings.m_DatabaseCopy.string() + "-journal", killed / "server.db-journal");
    }
    LocalServer(MakeSettings(killed)).Use([](ServerState& state) {
        // The player from before the change is still there, and none of the 100 rows are.
        EXPECT_EQ(state.m_Database.Run("SELECT count(*) FROM users")[0][0].AsInt(), 1);
        EXPECT_EQ(state.m_Database.Run("SELECT count(*) FROM nonces")[0][0].AsInt(), 0);
    });
}

TEST_F(ServerTest, ASaveWaitsForAnotherProgramThatWrites) {
    const Player player = MakeGuest();
    Database operators(MakeSettings(m_Folder).m_Database);
    // Takes the lock for writing at once, so the save below meets it from its start.
    operators.Run("BEGIN IMMEDIATE");
    operators.Run("INSERT INTO nonces VALUES ('of a gift')");
    // Declared after operators, so it is joined before that database is closed.
    const std::jthread end([&] {
        std::this_thread::sleep_for(std::chrono::milliseconds(200));
        operators.Run("COMMIT");
    });
    m_Operation = "save";
    EXPECT_EQ(Post("/me.store-save-game", Json::Object({{"data", Json::Object()}}), player.m_Token).m_Status, 200);
}

TEST_F(ServerTest, TakesADamagedSaveFromTheCopy) {
    ServerSettings settings = MakeSettings(m_Folder / "other");
    settings.m_DatabaseCopy = m_Folder / "other/copy.db";
    // Each call opens the database anew, which is when damage can be noticed.
    const auto use = [&](const std::function<void(ServerState&)>& work) { LocalServer(settings).Use(work); };
    const auto coins = [&] {
        int found = 0;
        use([&](ServerState& state) { found = state.m_Saves.Find("ann")->m_Data["Coins"].AsInt(); });
        return found;
    };
    use([](ServerState& state) { state.m_Saves.Store("ann", {Json::Object({{"Coins", 20000}}), "device"}); });
    std::string file = Files::Read(settings.m_Database).value();
    // Turns 20000 into 60000 without changing the length. To SQLite the file is still in order, so
    // the server has to notice by itself that the save is not what it stored.
    file[file.find("20000")] = '6';
    Files::Write(settings.m_Database, file);
    EXPECT_EQ(coins(), 20000);
    EXPECT_EQ(coins(), 20000);  // the copy is still sound
}

}  // namespace
}  // namespace voyage
