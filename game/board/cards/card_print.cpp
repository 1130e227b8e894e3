/*
 * Keeps prints upright on a turned card by reducing the turn to a side of -1, 0 or 1. Each call
 * starts from the place noted in Created, so repeated calls don't add up.
 */
#include "game/board/cards/card_print.h"

#include <cmath>

#include "engine/scene/scene_object.h"

namespace voyage {
namespace {

constexpr float LIES_FROM = 60;  // degrees

}  // namespace

void CardPrint::Describe(Members& members) {
    members.Field("m_MoveOnItsSide", m_MoveOnItsSide);
    members.Field("m_ScaleOnItsSide", m_ScaleOnItsSide);
    members.Field("m_IsPaper", m_IsPaper);
}

void CardPrint::Created() {
    m_Place = Object().Position();
}

void CardPrint::StandOn(const SceneObject& object, float turn) {
    // The remainder brings the turn into -180 to 180. A turn of 270 becomes -90, so side is -1 and
    // the print is turned by 90 against it.
    const float tilt = std::remainder(turn, 360.0f);
    const float side = std::abs(tilt) <= LIES_FROM ? 0 : std::copysign(1.0f, tilt);
    for (CardPrint* print : object.GetAllBelow<CardPrint>(true)) {
        if (print->m_IsPaper) {
            print->Object().SetScale({side == 0 ? 1 : -1, 1, 1});
            continue;
        }
        const Vector3 move = print->m_MoveOnItsSide * side;
        // Changes the player's directions into those of the turned card. With side 1, a move of
        // 0.1 right and 0.2 up becomes (0.2, -0.1).
        print->Object().SetPosition(print->m_Place + Vector3(move.y, -move.x, 0));
        print->Object().SetTurn({0, 0, -90 * side});
        print->Object().SetScale(Vector3(side == 0 ? 1 : print->m_ScaleOnItsSide));
    }
}

}  // namespace voyage
