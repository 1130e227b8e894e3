#pragma once

#include <stdexcept>

namespace voyage {

class Json;
class Record;

/// A value that does not fit its member. The text names the place: "m_Rewards[2].m_Kind: ...".
struct RecordError : std::runtime_error {
    using std::runtime_error::runtime_error;
};

/// Fills a record from a JSON object, member by member under exactly their described names. Members that the object
/// lacks, or has as null, keep their value; others in it are ignored. Enumerations may stand as word or as number;
/// references to scene objects are left alone. Throws RecordError.
void ReadRecord(const Json& object, Record& record);

/// The same form, members in the order in which the record describes them.
Json WriteRecord(Record& record);

}  // namespace voyage
