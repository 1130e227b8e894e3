#include "engine/base/log.h"

#include <cstdio>
#include <exception>
#include <utility>

namespace voyage {
namespace {

std::vector<std::string> errors;
std::vector<std::string> expected;

void Print(const char* kind, std::string_view text) {
    std::fprintf(stderr, "%s%.*s\n", kind, static_cast<int>(text.size()), text.data());
}

}  // namespace

void Log::Info(std::string_view text) {
    Print("", text);
}
void Log::Warning(std::string_view text) {
    Print("warning: ", text);
}

void Errors::Report(std::string_view text) {
    for (auto part = expected.begin(); part != expected.end(); ++part)
        if (text.find(*part) != text.npos) {
            expected.erase(part);
            return;
        }
    Print("error: ", text);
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
    } catch (const std::exception& error) {
        Errors::Report(std::string(what) + ": " + error.what());
    } catch (...) {
        Errors::Report(std::string(what) + ": an error of unknown kind");
    }
    return false;
}

}  // namespace voyage
