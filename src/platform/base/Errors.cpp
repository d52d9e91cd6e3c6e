/*
 * Puts the details into the message text and throws it as the matching type.
 */
#include "platform/base/Errors.h"

void RaiseMissing(std::string_view typeName) { throw Missing(fmt::format("{} is none", typeName)); }

void RaiseOutOfRange(std::int64_t index, std::size_t size) {
    throw OutOfRange(fmt::format("index {} in a list of {}", index, size));
}
