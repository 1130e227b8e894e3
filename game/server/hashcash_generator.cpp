/*
 * Puts together puzzle texts from their fields, with a random number in Base64 digits at the end.
 */
#include "game/server/hashcash_generator.h"

#include "engine/data/random.h"
#include "game/server/int_to_string_converter.h"

namespace voyage {

std::string HashcashGenerator::GenerateV1(int minZeroCount, const std::string& resource, const std::string& time) {
    // 15, "voyage" and "210101" give "1:15:210101:voyage::" and the random digits; the double
    // colon encloses an empty field.
    return "1:" + std::to_string(minZeroCount) + ":" + time + ":" + resource +
           "::" + IntToStringConverter::Base64().Convert(Random::Looks().Int(0, INT32_MAX));
}

std::string HashcashGenerator::GenerateV1(int minZeroCount, const std::string& resource, DateTime date) const {
    return GenerateV1(minZeroCount, resource, date.Text(m_DateFormat));
}

}  // namespace voyage
