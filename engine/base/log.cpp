/*
 * Writes log lines and collects errors for whoever calls `Errors::Take`. Lines go to the file
 * while a `LogFile` lives; warnings and errors also go to standard error until `LeaveTerminal`.
 * `Guarded` feeds caught exceptions into `Errors::Report`, which first checks them against the
 * expectations.
 */
#include "engine/base/log.h"

#include <cstdio>
#include <exception>
#include <fstream>
#include <mutex>
#include <optional>
#include <utility>

#include "engine/base/fatal_error.h"
#include "engine/base/log_file.h"

namespace voyage {
namespace {

std::vector<std::string> errors;
std::vector<std::string> expected;

std::mutex fileLock;  // a server in the same process writes from its own threads
std::optional<std::ofstream> file;
bool isTerminalLeft = false;

/// False when there is no log file.
bool Store(const char* kind, std::string_view text) {
    const std::lock_guard lock(fileLock);
    if (file)
        *file << kind << text << std::endl;
    return file.has_value();
}

void Print(const char* kind, std::string_view text) {
    // The text need not end in a zero, so its length is passed along.
    std::fprintf(stderr, "%s%.*s\n", kind, static_cast<int>(text.size()), text.data());
}

void Complain(const char* kind, std::string_view text) {
    Store(kind, text);
    if (!isTerminalLeft)
        Print(kind, text);
}

}  // namespace

LogFile::LogFile(const std::filesystem::path& folder) {
    const std::lock_guard lock(fileLock);
    // Without a folder no file is opened, and the log stays on standard error.
    if (folder.empty())
        return;
    file.emplace(folder / NAME);
    using std::filesystem::perms;
    std::error_code ignored;  // the game runs without a log, too
    std::filesystem::permissions(folder / NAME, perms::owner_read | perms::owner_write, ignored);
}

LogFile::~LogFile() {
    const std::lock_guard lock(fileLock);
    file.reset();
}

void Log::Info(std::string_view text) {
    if (!Store("", text))
        Print("", text);
}
void Log::Warning(std::string_view text) {
    Complain("warning: ", text);
}
void Log::LeaveTerminal() {
    isTerminalLeft = true;
}

void Errors::Report(std::string_view text) {
    for (auto part = expected.begin(); part != expected.end(); ++part)
        if (text.find(*part) != text.npos) {
            // An expectation is used up by one error, which is then neither logged nor kept. Two
            // equal errors need two expectations.
            expected.erase(part);
            return;
        }
    Complain("error: ", text);
    errors.emplace_back(text);
}

void Errors::Expect(std::string_view part) {
    expected.emplace_back(part);
}

std::vector<std::string> Errors::Take() {
    for (const auto& part : expected)
        errors.push_back("expected, but it did not come: " + part);
    expected.clear();
    return std::exchange(errors, {});
}

bool Guarded(std::string_view what, const std::function<void()>& call) {
    try {
        call();
        return true;
    } catch (const FatalError& error) {
        // The caught error no longer counts here, so anything above zero means that this runs in a
        // destructor during another exception's unwinding. An error leaving that destructor would
        // terminate the program.
        if (std::uncaught_exceptions() == 0)
            throw;
        Errors::Report(std::string(what) + ": " + error.m_Reason);  // another one is ending the game already
    } catch (const std::exception& error) {
        Errors::Report(std::string(what) + ": " + error.what());
    } catch (...) {
        Errors::Report(std::string(what) + ": an error of unknown kind");
    }
    return false;
}

}  // namespace voyage
