/*
 * Compares, converts and blends directions, turns and colours. The blends pass their fraction
 * through Fraction, directly or by way of the float Blend, and ToAngles passes its results through
 * Turned. Directions go through Normalized first, which gives exactly zero for a vector too short
 * to have one, so callers can test for that with ==.
 */
#include "platform/base/Maths.h"

namespace {

// Written so that NaN, which is not above 0, also gives 0.
float Fraction(float fraction) { return fraction > 0 ? std::min(fraction, 1.0f) : 0.0f; }

float Turned(float degrees) {
    float turned = std::fmod(degrees, 360.0f);
    if (turned < 0) turned += 360.0f;
    // A tiny negative angle plus 360 rounds to 360 itself, which has to read as 0.
    return turned >= 360.0f ? 0.0f : turned;
}

}

Color Color::FromHex(std::uint32_t rgb) {
    return {static_cast<float>(rgb >> 16 & 0xFF) / 255, static_cast<float>(rgb >> 8 & 0xFF) / 255,
            static_cast<float>(rgb & 0xFF) / 255, 1};
}

// The squared distance is compared, so points closer than 0.00001 are the same.
bool Same(const Vec3& a, const Vec3& b) { return glm::dot(a - b, a - b) < 1e-10f; }
bool Same(const Quat& a, const Quat& b) { return glm::dot(a, b) > 0.999999f; }

Vec3 Normalized(const Vec3& v) {
    float length = glm::length(v);
    return length > 1e-5f ? v / length : Vec3(0);
}

Quat FromAngles(const Vec3& degrees) {
    Vec3 turn = glm::radians(degrees);
    // Products of quaternions act from the right, so swapping factors changes the order of the
    // turns and breaks ToAngles.
    return glm::angleAxis(turn.y, Vec3(0, 1, 0)) * glm::angleAxis(turn.x, Vec3(1, 0, 0)) *
           glm::angleAxis(turn.z, Vec3(0, 0, 1));
}

Vec3 ToAngles(const Quat& turn) {
    glm::mat3 m = glm::mat3_cast(turn);
    // The third column is where "forward" points, the second where "up" does.
    float pitch = std::asin(std::clamp(-m[2][1], -1.0f, 1.0f));
    float yaw, roll;
    if (std::abs(m[2][1]) < 0.99999f) {
        yaw = std::atan2(m[2][0], m[2][2]);
        roll = std::atan2(m[0][1], m[1][1]);
    } else { // looking straight up or down, yaw and roll are one turn
        yaw = std::atan2(-m[0][2], m[0][0]);
        roll = 0;
    }
    return {Turned(glm::degrees(pitch)), Turned(glm::degrees(yaw)), Turned(glm::degrees(roll))};
}

Quat LookAlong(const Vec3& forward, const Vec3& up) {
    Vec3 z = Normalized(forward);
    if (z == Vec3(0)) return Quat(1, 0, 0, 0);
    Vec3 x = Normalized(glm::cross(up, z));
    // With up along forward the cross product is zero, so another up is taken: looking straight up
    // it is (0, 0, -1), which makes x (1, 0, 0).
    if (x == Vec3(0)) x = Normalized(glm::cross(std::abs(z.y) > 0.9f ? Vec3(0, 0, -z.y) : Vec3(0, 1, 0), z));
    return glm::quat_cast(glm::mat3(x, glm::cross(z, x), z));
}

float Blend(float from, float to, float fraction) { return from + (to - from) * Fraction(fraction); }
Vec3 Blend(const Vec3& from, const Vec3& to, float fraction) {
    return from + (to - from) * Fraction(fraction);
}

Vec3 BlendDirection(const Vec3& from, const Vec3& to, float fraction) {
    float fromLength = glm::length(from), toLength = glm::length(to);
    Vec3 a = Normalized(from), b = Normalized(to);
    if (a == Vec3(0) || b == Vec3(0)) return Blend(from, to, fraction);
    float angle = std::acos(std::clamp(glm::dot(a, b), -1.0f, 1.0f));
    if (angle < 1e-4f) return Blend(from, to, fraction);
    Vec3 axis = Normalized(glm::cross(a, b));
    // Opposite directions have no single axis between them; one at right angles to a is chosen.
    if (axis == Vec3(0))
        axis = Normalized(glm::cross(a, std::abs(a.y) < 0.9f ? Vec3(0, 1, 0) : Vec3(1, 0, 0)));
    return glm::angleAxis(angle * Fraction(fraction), axis) * a * Blend(fromLength, toLength, fraction);
}

Quat Blend(const Quat& from, const Quat& to, float fraction) {
    return glm::slerp(from, to, Fraction(fraction));
}

Color Blend(const Color& from, const Color& to, float fraction) {
    return {Blend(from.r, to.r, fraction), Blend(from.g, to.g, fraction), Blend(from.b, to.b, fraction),
            Blend(from.a, to.a, fraction)};
}
