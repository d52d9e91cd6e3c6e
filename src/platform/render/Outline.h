#pragma once

// Cuts flat shapes before they are drawn: at the edge of a texture that repeats, and where the world reaches
// behind the camera.

// Keeps the part of a convex outline in which `inside` isn't negative; `between` makes the corner at a
// fraction of the way from one corner to the next.
template <class Corner, class Inside, class Between>
void CutOutline(std::vector<Corner>& outline, const Inside& inside, const Between& between) {
    std::vector<Corner> kept;
    for (std::size_t i = 0; i < outline.size(); ++i) {
        const Corner &from = outline[i], &to = outline[(i + 1) % outline.size()];
        float a = inside(from), b = inside(to);
        if (a >= 0) kept.push_back(from);
        if (a * b < 0) kept.push_back(between(from, to, a / (a - b)));
    }
    outline = std::move(kept);
}
