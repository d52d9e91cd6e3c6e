#pragma once

// What every file of the project knows without including it: the standard library and the base module.
// The build precompiles this header and puts it in front of each file.

#include <algorithm>
#include <array>
#include <atomic>
#include <charconv>
#include <chrono>
#include <cmath>
#include <concepts>
#include <coroutine>
#include <cstdint>
#include <cstring>
#include <deque>
#include <filesystem>
#include <functional>
#include <limits>
#include <map>
#include <memory>
#include <mutex>
#include <optional>
#include <set>
#include <span>
#include <stdexcept>
#include <string>
#include <string_view>
#include <thread>
#include <tuple>
#include <type_traits>
#include <unordered_map>
#include <utility>
#include <variant>
#include <vector>

#include <fmt/format.h>

#include <glm/glm.hpp>
#include <glm/gtc/quaternion.hpp>

#include "platform/base/Containers.h"
#include "platform/base/Enums.h"
#include "platform/base/Errors.h"
#include "platform/base/Fields.h"
#include "platform/base/Guard.h"
#include "platform/base/Log.h"
#include "platform/base/Maths.h"
#include "platform/base/Ref.h"
#include "platform/base/Text.h"
