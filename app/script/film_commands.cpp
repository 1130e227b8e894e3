/*
 * Script commands that choose which fault, if any, the local films are to show.
 */
#include "app/script/command.h"
#include "app/script/stage.h"
#include "platform/ads/local_films.h"

namespace voyage {
namespace {

using Fault = LocalFilms::Fault;

// The fault is a template parameter because the table holds plain function pointers of one
// signature; each entry gets its own function.
template <Fault fault>
void Order(Stage&, const Arguments&) {
    LocalFilms::Get().m_Fault = fault;
}

constexpr Command COMMANDS[] = {
    {"film none", Order<Fault::NO_FILM>},     {"film early", Order<Fault::EARLY_CLOSE>},
    {"film timeout", Order<Fault::TIME_OUT>}, {"film crash", Order<Fault::CRASH>},
    {"film well", Order<Fault::NONE>},
};

}  // namespace

std::span<const Command> FilmCommands() {
    return COMMANDS;
}

}  // namespace voyage
