#pragma once

// Places, directions, turns and colours. y is up, forward is +z, x is right (left-handed); angles are
// degrees, applied about z, then x, then y.

using Vec2 = glm::vec2;
using Vec3 = glm::vec3;
using Vec4 = glm::vec4;
using Quat = glm::quat;
using Mat4 = glm::mat4;

struct Color {
    float r = 1, g = 1, b = 1, a = 1;

    bool operator==(const Color&) const = default;
    Color operator*(const Color& other) const { return {r * other.r, g * other.g, b * other.b, a * other.a}; }
    static Color FromHex(std::uint32_t rgb); // 0xFFAA00
};

struct Rect {
    float x = 0, y = 0, width = 0, height = 0;

    bool operator==(const Rect&) const = default;
    bool Contains(Vec2 point) const {
        return point.x >= x && point.y >= y && point.x < x + width && point.y < y + height;
    }
};

bool Same(const Vec3& a, const Vec3& b);
bool Same(const Quat& a, const Quat& b);
Vec3 Normalized(const Vec3& v); // the zero vector stays zero

Quat FromAngles(const Vec3& degrees);
Vec3 ToAngles(const Quat& turn); // pitch within 90 of level, every angle from 0 up to 360
Quat LookAlong(const Vec3& forward, const Vec3& up = {0, 1, 0});

// The fraction is kept within 0 to 1.
float Blend(float from, float to, float fraction);
Vec3 Blend(const Vec3& from, const Vec3& to, float fraction);
Vec3 BlendDirection(const Vec3& from, const Vec3& to, float fraction); // by angle and length
Quat Blend(const Quat& from, const Quat& to, float fraction);
Color Blend(const Color& from, const Color& to, float fraction);

// How much a part is of a whole, for gauges; 0 of nothing.
constexpr float ShareOf(float part, float whole) { return whole > 0 ? part / whole : 0; }

// Every float that becomes a whole number goes through here: cut toward zero, kept within the target type,
// and what is no number gives 0.
template <std::integral T> constexpr T ToWhole(double value) {
    if (value != value) return 0;
    constexpr double lowest = static_cast<double>(std::numeric_limits<T>::min());
    // One above the greatest value, which a double holds exactly where the greatest itself may not.
    constexpr double beyond = static_cast<double>(std::numeric_limits<T>::max() / 2 + 1) * 2.0;
    if (value <= lowest) return std::numeric_limits<T>::min();
    if (value >= beyond) return std::numeric_limits<T>::max();
    return static_cast<T>(value);
}

// A sum that stays at the limits of its type where it would wrap around.
template <std::integral T> constexpr T SumOf(T a, std::type_identity_t<T> b) {
    T sum = 0;
    if (!__builtin_add_overflow(a, b, &sum)) return sum;
    return b < 0 ? std::numeric_limits<T>::min() : std::numeric_limits<T>::max();
}
