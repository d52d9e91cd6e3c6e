#pragma once

#include "platform/ui/Panel.h"

// Puts the widgets of all panels in order from back to front and joins those that share a texture into
// batches, one draw call each. Only what changed is joined anew.

class PanelDrawing {
public:
    // For the frame function alone: just before the cameras draw.
    static void Arrange();

    // For panels and widgets.
    static void Add(Panel& panel);
    static void Remove(Panel& panel);
    // One came, went or got another place in the order.
    static void OrderChanged();
    static std::optional<DrawOrder> OrderOf(const Widget& widget);

private:
    struct Node;
    struct Sheet;

    void Sort();
    List<const Object*> Tops() const;
    void Visit(const Object& object, int above, Panel* panel, Panel* clipping);
    int AddNode(const Object& object, const Fadeable& fadeable, int above);
    bool IsDrawn(const WidgetLook& look) const;
    bool ReadCameras();
    bool FindChanges(bool allChanged);
    void Join(Sheet& sheet);
    void Refresh(Widget& widget, WidgetLook& look) const;

    static PanelDrawing& Now();

    List<Panel*> m_panels;
    List<Node> m_nodes;   // in the order of the tree
    List<Sheet> m_sheets; // from back to front
    bool m_orderChanged = false;
    std::uint32_t m_sorted = 0; // how often
    std::uint32_t m_regroupings = 0;
    Array<float, 32> m_pixelsPerUnit{}; // by layer
};
