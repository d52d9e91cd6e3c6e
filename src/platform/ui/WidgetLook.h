#pragma once

#include "platform/render/Drawable.h"

// What a widget looks like: pieces of pictures in its object's own space, from back to front.

class WidgetLook {
public:
    // The part of the texture runs from 0 to 1 from its upper left corner; the area's y goes upward. Without
    // a texture the colour fills the area.
    void Add(const Ref<Texture>& texture, const Rect& area, const Rect& part, const Color& color,
             Blend2D blend = Blend2D::Alpha) {
        AddTo(texture, blend, false, {area, part, color});
    }
    // Letters are sharp only where their pixels meet those of the screen.
    void AddLetter(const Ref<Texture>& texture, const Rect& area, const Rect& part, const Color& color) {
        AddTo(texture, Blend2D::Alpha, true, {area, part, color});
    }
    // How many pixels of the screen show one unit of the widget.
    float PixelsPerUnit() const { return m_pixelsPerUnit; }

    struct Piece {
        Rect area;
        Rect part;
        Color color;
    };
    // Pieces of one texture that follow each other.
    struct Run {
        Ref<Texture> texture;
        bool isTextured;
        Blend2D blend;
        bool onPixels;
        std::size_t begin, end;
        Vec2 low, high; // the area that they cover
    };

private:
    friend class PanelDrawing;

    void AddTo(const Ref<Texture>& texture, Blend2D blend, bool onPixels, const Piece& piece) {
        Vec2 low{piece.area.x, piece.area.y}, high = low + Vec2(piece.area.width, piece.area.height);
        if (m_runs.empty() || m_runs.back().texture != texture || m_runs.back().blend != blend ||
            m_runs.back().onPixels != onPixels)
            m_runs.push_back({texture, static_cast<bool>(texture), blend, onPixels, m_pieces.size(),
                              m_pieces.size(), low, high});
        m_pieces.push_back(piece);
        Run& run = m_runs.back();
        run.end = m_pieces.size();
        run.low = glm::min(run.low, low);
        run.high = glm::max(run.high, high);
    }

    List<Piece> m_pieces;
    List<Run> m_runs;
    float m_pixelsPerUnit = 0;
    std::uint32_t m_letterPages = 0;

    // As it was last put into a batch.
    std::uint32_t m_moves = 0;
    float m_alphaAbove = 0;
    int m_layer = 0;
    std::uint32_t m_sorted = 0;
    const DrawOrder* m_order = nullptr; // none while it isn't drawn
};
