/*
 * Fills the land around the road with pictures that stand upright, seen from the side of the
 * smaller z. Most kinds ask `IsFree` for a place and then `Reserve` it, so what comes earlier in
 * `Created` gets the better ground and later kinds fill what is left. Boats and lamps do without
 * plots and keep clear of the road or the levels in their own way. The dice are seeded with the
 * city's name, and their throws depend on what found room before, so a change to an early step
 * moves everything random after it.
 */
#include "game/map/city/city_scenery.h"

#include <algorithm>
#include <cmath>
#include <limits>
#include <optional>

#include "engine/draw/world/sprite_renderer.h"
#include "engine/scene/scene_object.h"
#include "game/map/city/ribbon.h"

namespace voyage {
namespace {

constexpr float UNIT = .1f;  // of the world for one of a picture
constexpr int HOUSES = 3, TREES = 2, BUSHES = 2, PROPS = 3;
/// How far along the axis each sight wants to stand. The first is the best known, so the road ends with it.
constexpr float PLACES_OF_SIGHTS[] = {424, 72, 140, 210, 280, 350};
constexpr float SIGHT_SCALE = 1.25f, PROP_SCALE = .75f, BOAT_SCALE = .7f;
constexpr float BETWEEN_PROPS = 68, BETWEEN_BOATS = 64;
constexpr float BESIDE_AXIS = 24;                    // where squares want to be
constexpr float FIRST_HOUSE = 40, LAST_HOUSE = 150;  // beside the axis
constexpr float FIRST_HILL = 60, LAST_HILL = 130;
constexpr float LAST_TREE = 100, LAST_BUSH = 60;
constexpr int GROUPS_OF_BUSHES = 190;
constexpr float HIDDEN_GROUND = 1.4f;  // behind something, of its height
// `m_Plots` holds these as depth: with 3 before and 6 behind, something at z 100 keeps 97 to 106
// for itself.
constexpr float ROOM_BEFORE = 3, ROOM_BEHIND = 6, ROOM_BEFORE_SQUARE = 13;
constexpr float SOLID = .8f;  // of a picture's width; neighbours may overlap the rest
constexpr int ORDER_OF_SQUARES = -35;
constexpr float BEFORE_HOUSE = .01f;  // so near that nothing stands between a house and its lit windows

Vector2 SizeOf(const Sprite& sprite, float scale = 1) {
    return sprite.Size() * UNIT * scale;
}

}  // namespace

void CityScenery::Describe(Members& members) {
    members.Field("m_City", m_City);
    members.Field("m_Boats", m_Boats);
    members.Field("m_Road", m_Road);
    members.Field("m_Waters", m_Waters);
    members.Field("m_Levels", m_Levels);
    members.Field("m_Sights", m_Sights);
    members.Field("m_Lamp", m_Lamp);
    members.Field("m_Light", m_Light);
    members.Field("m_Lights", m_Lights);
    members.Field("m_BetweenLamps", m_BetweenLamps);
    members.Field("m_BetweenHouses", m_BetweenHouses);
    members.Field("m_Groves", m_Groves);
    members.Field("m_Hills", m_Hills);
}

void CityScenery::Created() {
    std::seed_seq seed(m_City.begin(), m_City.end());
    m_Dice.seed(seed);
    // Done first, so that the steps below needn't ask whether a water is there.
    std::erase_if(m_Waters, [](const Ref<Ribbon>& water) { return !water->IsThere(); });
    AddSights();
    AddProps();
    AddBoats();
    AddHills();
    // Rows on the right lie half a step behind those on the left: with 26 between rows, 13, 39 and
    // 65 on the left, 26, 52 and 78 on the right.
    for (float z = m_BetweenHouses / 2; z < m_Road->Length(); z += m_BetweenHouses) {
        AddHouses(z, -1);
        AddHouses(z + m_BetweenHouses / 2, 1);
    }
    AddGroups("tree", TREES, m_Groves, LAST_TREE);
    AddGroups("bush", BUSHES, GROUPS_OF_BUSHES, LAST_BUSH);
}

void CityScenery::Started() {
    AddLamps();  // the road has its levels by now
}

void CityScenery::AddSights() {
    for (int number = 1; const float z : PLACES_OF_SIGHTS) {
        // On the other side of the axis than the road: where the road is at 10, the sight wants to
        // be at -24.
        const float x = -std::copysign(BESIDE_AXIS, m_Road->SideAt(z));
        // The number goes up even if no place is found, so a picture keeps its place in the list.
        if (SceneObject* sight = AddOnSquare(Picture("sight", number++), x, z, SIGHT_SCALE))
            sight->SetParent(m_Sights.Get());
    }
}

void CityScenery::AddProps() {
    std::vector<Sprite> props;
    // Pictures that are also among the boats are left to `AddBoats`.
    for (int number = 1; number <= PROPS; ++number)
        if (const Sprite prop = Picture("prop", number); std::ranges::count(m_Boats, prop) == 0)
            props.push_back(prop);
    std::size_t next = 0;
    for (float z = BETWEEN_PROPS / 2; z < m_Road->Length() && !props.empty(); z += BETWEEN_PROPS)
        AddOnSquare(props[next++ % props.size()], -std::copysign(BESIDE_AXIS, m_Road->SideAt(z)), z, PROP_SCALE);
}

SceneObject* CityScenery::AddOnSquare(const Sprite& sprite, float x, float z, float scale) {
    constexpr float STEP = 3, ACROSS = 96, ALONG = 27;
    const Vector2 size = SizeOf(sprite, scale);
    std::optional<Vector2> best;
    float least = std::numeric_limits<float>::max();
    for (float along = z - ALONG; along <= z + ALONG; along += STEP)
        for (float across = -ACROSS; across <= ACROSS; across += STEP) {
            // Distance from the axis weighs double that from the wanted point, so places near the
            // axis win and `x` mostly decides the side. For an `x` of 24 at the wanted z, 12 costs
            // 18 and -12 costs 30.
            const float detour = std::abs(across) + std::abs(across - x) / 2 + std::abs(along - z) / 2;
            // The cheap comparison comes first and spares `IsFree` its walk along the road for
            // places that can't win.
            if (detour < least && IsFree(size, across, along)) {
                least = detour;
                best = {across, along};
            }
        }
    // Nothing has been added or reserved yet, so a failed search leaves no empty square behind.
    if (!best)
        return nullptr;
    const Sprite square = Picture("square");
    // Scaled to be just as wide as the picture on it, and sorted low to lie beneath.
    Add(square, best->x, best->y, size.x / SizeOf(square).x).Get<SpriteRenderer>()->SetSortingOrder(ORDER_OF_SQUARES);
    Reserve(size, best->x, best->y, ROOM_BEFORE_SQUARE * scale, HIDDEN_GROUND * size.y);
    return &Add(sprite, best->x, best->y, scale);
}

void CityScenery::AddBoats() {
    if (m_Boats.empty())
        return;
    std::size_t next = 0;
    for (const Ref<Ribbon>& water : m_Waters)
        for (float z = BETWEEN_BOATS / 2; z < m_Road->Length(); z += BETWEEN_BOATS) {
            const Sprite& boat = m_Boats[next++ % m_Boats.size()];
            const Vector2 size = SizeOf(boat, BOAT_SCALE);
            // Looks a little before the boat and up to three times its height behind it, as the
            // road could cover it or be hidden by it.
            const auto isNearRoad = [&](float off) { return m_Road->Covers(water->WaterAt(z), z + off, size.x / 2); };
            // Moves `z` of the outer loop itself, so the next boat keeps its distance from where
            // this one ends up. The water's middle is looked up anew for each step.
            while (z < m_Road->Length() && (isNearRoad(-size.y / 2) || isNearRoad(size.y) || isNearRoad(3 * size.y)))
                ++z;
            Add(boat, water->WaterAt(z), z, BOAT_SCALE);
        }
}

/// At the far kerb, so that they stand behind the levels.
void CityScenery::AddLamps() {
    const auto kerbAt = [&](float z) {
        const Vector3 left = m_Road->PlaceAt(z, -m_Road->Width() / 2), right = m_Road->PlaceAt(z, m_Road->Width() / 2);
        // Where the road runs aslant one kerb lies deeper than the other, and which one changes
        // from bend to bend.
        return left.z > right.z ? left : right;
    };
    for (float z = 0; z < m_Road->Length(); z = m_Road->Follow(z, m_BetweenLamps)) {
        float free = z;
        // Gives way by at most half the distance between lamps. The next lamp counts from `z` and
        // not from `free`, so shifts don't add up.
        while (HidesLevel(kerbAt(free)) && free < z + m_BetweenLamps / 2)
            ++free;
        const Vector3 foot = kerbAt(free);
        Instantiate(*m_Lamp, &Object()).SetPosition(foot);
        Instantiate(*m_Light, m_Lights.Get()).SetPosition(foot);
    }
}

void CityScenery::AddHills() {
    const Sprite hill = Picture("hill");
    for (int number = 0; number < m_Hills; ++number) {
        // One hill for each equal stretch, at a random point in it: with 12 hills on a road of
        // 480, number 3 lies between 120 and 160.
        const float z = m_Road->Length() * (static_cast<float>(number) + Between(0, 1)) / static_cast<float>(m_Hills);
        const float x = Between(FIRST_HILL, LAST_HILL) * (number % 2 ? 1 : -1), scale = Between(.9f, 1.3f);
        if (!IsFree(SizeOf(hill, scale), x, z))
            continue;
        Reserve(SizeOf(hill, scale), x, z, ROOM_BEFORE, SizeOf(hill).y);
        Add(hill, x, z, scale);
    }
}

/// Wall to wall, with a gap after a few of them. Their lit windows lie apart, as night doesn't darken them.
void CityScenery::AddHouses(float z, float side) {
    for (float edge = FIRST_HOUSE + Between(0, 10); edge < LAST_HOUSE; edge += Between(14, 34)) {
        // `Between` doesn't reach its upper end, so this gives a first kind of 0 to 2 and 2 to 4
        // houses.
        const int first = static_cast<int>(Between(0, HOUSES)), count = static_cast<int>(Between(2, 5));
        for (int i = first; i < first + count; ++i) {
            const int kind = i % HOUSES + 1;
            const Sprite house = Picture("house", kind);
            // For a picture 12 wide this is 5.5: a house from edge 40 stands at 45.5 and the next
            // one starts at 51. Their plots are narrower than the pictures, so neighbours don't
            // shut each other out.
            const float halfWall = SizeOf(house).x / 2 - .5f;  // the picture has room for a shadow
            const float x = side * (edge + halfWall);
            if (IsFree(SizeOf(house), x, z)) {
                Reserve(SizeOf(house), x, z, ROOM_BEFORE, ROOM_BEHIND);
                Add(house, x, z, 1);
                Add(Picture("house_lit", kind), x, z - BEFORE_HOUSE, 1).SetParent(m_Lights.Get());
            }
            // Moves on even where no house fitted, which leaves a gap in the row.
            edge += 2 * halfWall;
        }
    }
}

void CityScenery::AddGroups(const std::string& kind, int pictures, int attempts, float reach) {
    for (int group = 0; group < attempts; ++group) {
        const Sprite sprite = Picture(kind, group % pictures + 1);
        const float across = Between(-1, 1);
        const float z = m_Road->Length() * static_cast<float>(group) / static_cast<float>(attempts);
        // Half of the way out becomes .375 of `reach`, while the full way stays the full `reach`.
        float x = across * (1 + std::abs(across)) / 2 * reach;  // more of them near the road
        // Gives one to three. The step is .8 of the unscaled width and plots take at most .76 of
        // it, so members of a group don't block each other.
        for (int count = static_cast<int>(Between(1.6f, 4)); count > 0; --count, x += SizeOf(sprite).x * SOLID)
            if (const float scale = Between(.75f, .95f); IsFree(SizeOf(sprite, scale), x, z)) {
                Reserve(SizeOf(sprite, scale), x, z, ROOM_BEFORE, ROOM_BEHIND);
                Add(sprite, x, z + Between(0, 2), scale);
            }
    }
}

bool CityScenery::IsDry(float x, float z, float halfWidth) const {
    return std::ranges::none_of(m_Waters, [&](const Ref<Ribbon>& water) { return water->Covers(x, z, halfWidth); });
}

bool CityScenery::IsFree(Vector2 size, float x, float z) const {
    // The road must be clear from a little before the picture to the end of the ground it hides:
    // with a road 10 wide and a picture 20 high, from 8 before to 33 behind.
    for (float at = z - m_Road->Width() * SOLID; at < z + m_Road->Width() / 2 + HIDDEN_GROUND * size.y; ++at)
        if (m_Road->Covers(x, at, size.x * SOLID / 2))
            return false;
    const float halfWidth = size.x * SOLID / 2;
    // Of the newcomer just its own line at `z` is compared. How near it may come in depth is up to
    // the plots that are already there.
    return IsDry(x, z, size.x / 2) && std::ranges::none_of(m_Plots, [&](const Plot& plot) {
               return x + halfWidth > plot.m_Left && x - halfWidth < plot.m_Right && z > plot.m_Near && z < plot.m_Far;
           });
}

SceneObject& CityScenery::Add(const Sprite& sprite, float x, float z, float scale) {
    SceneObject& object = SceneObject::Make(sprite.Name(), &Object());
    object.SetPosition({x, 0, z});
    // Must go with `SizeOf`, which every test for room relies on: both grow with `UNIT` and
    // `scale`.
    object.SetScale(Vector3(100 * UNIT * scale));
    object.AddComponent<SpriteRenderer>().SetSprite(sprite);
    return object;
}

void CityScenery::Reserve(Vector2 size, float x, float z, float before, float behind) {
    const float halfWidth = size.x * SOLID / 2;
    m_Plots.push_back({x - halfWidth, x + halfWidth, z - before, z + behind});
}

Sprite CityScenery::Picture(const std::string& kind, int number) const {
    // Number 0 stands for a kind with a single picture: "/square", but "/house_2".
    return Sprite::Named(m_City + "/" + kind + (number > 0 ? "_" + std::to_string(number) : ""));
}

float CityScenery::Between(float least, float most) {
    // Steps of a thousandth, from `least` up to just below `most`. Callers that cut the result to
    // an integer count on that.
    return std::lerp(least, most, static_cast<float>(m_Dice() % 1000) / 1000);
}

}  // namespace voyage
