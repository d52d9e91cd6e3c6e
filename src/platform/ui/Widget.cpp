/*
 * Keeps the size, tint, depth and pivot of a widget and tells the drawing what a change affects.
 * What alters the look marks the widget through Changed; what alters its place among the others,
 * such as depth, enabling or destruction, goes to PanelDrawing::OrderChanged. Setting the same
 * tint, size or depth again does neither.
 */
#include "platform/ui/Panel.h"

#include "platform/ui/PanelDrawing.h"
#include "platform/ui/WidgetLook.h"

Widget::Drawn::Drawn() = default;
// Takes nothing over: changed stays true and look stays empty, so the two never share a look.
Widget::Drawn::Drawn(const Drawn&) {}
Widget::Drawn::~Drawn() { PanelDrawing::OrderChanged(); }

void Widget::SetAlpha(float alpha) { SetTint({m_color.r, m_color.g, m_color.b, alpha}); }

void Widget::SetTint(const Color& color) {
    if (m_color == color) return;
    m_color = color;
    Changed();
}

void Widget::SetWidth(float width) { Resize(m_width, width); }
void Widget::SetHeight(float height) { Resize(m_height, height); }

void Widget::Resize(int& side, float length) {
    // A negative length becomes 0. Whole units are compared, so going from 100 to 100.7 changes
    // nothing.
    int whole = std::max(ToWhole<int>(length), 0);
    if (std::exchange(side, whole) == whole) return;
    Changed();
    for (Object* child : Owner().Children()) {
        if (Ref<Widget> inside = child->Get<Widget>()) inside->Changed(); // a caption may have to fit
    }
}

void Widget::SetDepth(int depth) {
    if (m_depth == depth) return;
    m_depth = depth;
    PanelDrawing::OrderChanged();
}

void Widget::SetPivotPoint(Pivot pivot) {
    m_pivot = pivot;
    Changed();
}

Vec2 Widget::PivotOffset() const {
    // Relies on the order of the enum, row by row with three to a row: BottomLeft is 6, so 6 % 3 =
    // 0 and 6 / 3 = 2 give (0, 1).
    int place = static_cast<int>(m_pivot);
    return {static_cast<float>(place % 3) / 2, static_cast<float>(place / 3) / 2};
}

Rect Widget::LocalArea() const {
    Vec2 pivot = PivotOffset();
    auto width = static_cast<float>(Width()), height = static_cast<float>(Height());
    // The lower edge of a widget 40 high lies at -40 for an upper pivot, at -20 for a central and
    // at 0 for a lower one.
    return {-width * pivot.x, height * (pivot.y - 1), width, height};
}

Ref<Panel> Widget::DrawnBy() const { return Owner().GetAbove<Panel>(); }

std::optional<DrawOrder> Widget::Batch() const { return PanelDrawing::OrderOf(*this); }

void Widget::OnEnabled() { PanelDrawing::OrderChanged(); }

void Widget::OnDisabled() { PanelDrawing::OrderChanged(); }

Rect AreaOfWidgetsBelow(const Object& object) {
    // Starts inside out, so that the first corner sets both ends, and low stays above high when
    // there is no widget.
    Vec2 low(std::numeric_limits<float>::max()), high = -low;
    for (const Ref<Widget>& widget : object.GetAllBelow<Widget>(Inactive::Skip)) {
        Rect area = widget->LocalArea();
        for (Vec3 corner : {Vec3(area.x, area.y, 0), Vec3(area.x + area.width, area.y + area.height, 0)}) {
            Vec2 place = object.ToLocal(widget->Owner().ToWorld(corner));
            low = glm::min(low, place);
            high = glm::max(high, place);
        }
    }
    if (low.x > high.x) return {};
    return {low.x, low.y, high.x - low.x, high.y - low.y};
}
