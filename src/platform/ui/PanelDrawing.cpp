#include "platform/ui/PanelDrawing.h"

#include "platform/render/Camera.h"
#include "platform/render/Font.h"
#include "platform/ui/FrontOrder.h"
#include "platform/ui/PanelBatch.h"

// A panel or a widget that fades what is below it.
struct PanelDrawing::Node {
    const Object* object;
    const Fadeable* fadeable;
    Widget* widget = nullptr; // none for a panel, and for a widget that isn't drawn itself
    Panel* panel = nullptr;
    Panel* clipping = nullptr; // the nearest panel that cuts it; none when it is shown wholly
    int above = -1;            // the next one above it
    int sheet = -1;
    float alphaAbove = 1;
    float alpha = 1;
};

// All widgets at one place along z that belong to panels of one number.
struct PanelDrawing::Sheet {
    int z = 0;
    int panel = 0;
    List<const Node*> nodes; // from back to front
    List<std::unique_ptr<PanelBatch>> batches;
    bool changed = true;

    void Restart(const FrontPlace& place) {
        z = place.z;
        panel = place.panel;
        nodes.clear();
        changed = true;
    }
};

// Lives until the end of the program, as panels may.
PanelDrawing& PanelDrawing::Now() {
    static auto* drawing = new PanelDrawing;
    return *drawing;
}

void PanelDrawing::Add(Panel& panel) {
    Now().m_panels.push_back(&panel);
    OrderChanged();
}

void PanelDrawing::Remove(Panel& panel) {
    Now().m_panels.Remove(&panel);
    OrderChanged();
}

void PanelDrawing::OrderChanged() { Now().m_orderChanged = true; }

std::optional<DrawOrder> PanelDrawing::OrderOf(const Widget& widget) {
    const WidgetLook* look = widget.m_drawn.look.get();
    if (!look || !Now().IsDrawn(*look)) return {};
    return *look->m_order;
}

bool PanelDrawing::IsDrawn(const WidgetLook& look) const { return look.m_order && look.m_sorted == m_sorted; }

void PanelDrawing::Arrange() {
    PanelDrawing& now = Now();
    if (now.m_orderChanged || now.m_regroupings != Object::Regroupings()) now.Sort();
    bool lettersChanged = now.ReadCameras();
    if (!now.FindChanges(lettersChanged)) {
        now.Sort();
        now.FindChanges(lettersChanged);
    }
    int queue = DrawOrder::FirstQueue;
    for (Sheet& sheet : now.m_sheets) {
        if (sheet.changed) now.Join(sheet);
        for (auto& batch : sheet.batches) {
            batch->order.queue = queue;
            queue += 2;
        }
    }
}

void PanelDrawing::Sort() {
    m_orderChanged = false;
    m_regroupings = Object::Regroupings();
    ++m_sorted;
    m_nodes.clear();
    for (const Object* top : Tops()) Visit(*top, -1, nullptr, nullptr);

    List<std::pair<FrontPlace, Node*>> drawn;
    for (Node& node : m_nodes) {
        if (!node.widget) continue;
        FrontPlace place;
        place.z = FrontPlace::Z(*node.object);
        place.panel = node.panel->Number();
        place.depth = node.widget->Depth();
        drawn.push_back({place, &node});
    }
    std::stable_sort(drawn.begin(), drawn.end(),
                     [](const auto& a, const auto& b) { return a.first.Key() < b.first.Key(); });

    int last = -1;
    for (auto& [place, node] : drawn) {
        if (last < 0 || m_sheets[last].z != place.z || m_sheets[last].panel != place.panel) {
            if (++last == static_cast<int>(m_sheets.size())) m_sheets.emplace_back();
            m_sheets[last].Restart(place);
        }
        node->sheet = last;
        m_sheets[last].nodes.push_back(node);
    }
    m_sheets.resize(last + 1);
}

// The first panel or widget above each panel, in the order of the tree.
List<const Object*> PanelDrawing::Tops() const {
    List<const Object*> tops;
    for (const Panel* panel : m_panels) {
        const Object* top = &panel->Owner();
        for (const Object* above = top; above; above = above->Parent().Get()) {
            if (above->GetExactly<Panel>() || above->Get<Widget>()) top = above;
        }
        if (!tops.Contains(top)) tops.push_back(top);
    }
    std::sort(tops.begin(), tops.end(),
              [](const Object* a, const Object* b) { return IsLaterInTree(*b, *a); });
    return tops;
}

int PanelDrawing::AddNode(const Object& object, const Fadeable& fadeable, int above) {
    m_nodes.push_back({.object = &object, .fadeable = &fadeable, .above = above});
    return static_cast<int>(m_nodes.size()) - 1;
}

void PanelDrawing::Visit(const Object& object, int above, Panel* panel, Panel* clipping) {
    if (!object.IsActive()) return;
    if (Ref<Panel> found = object.GetExactly<Panel>()) {
        panel = found->IsRunning() ? found.Get() : nullptr;
        if (found->Clips()) clipping = found.Get();
        above = AddNode(object, *found, above);
    }
    int first = -1; // of several widgets on one object, the first fades what is below
    for (Component* component : object.Components()) {
        auto* widget = dynamic_cast<Widget*>(component);
        if (!widget) continue;
        int added = AddNode(object, *widget, above);
        if (first < 0) first = added;
        if (!panel || !widget->IsRunning()) continue;
        m_nodes.back().widget = widget;
        m_nodes.back().panel = panel;
        m_nodes.back().clipping = clipping;
    }
    if (first >= 0) above = first;
    for (const Object* child : object.Children()) Visit(*child, above, panel, clipping);
}

// False when a widget moved nearer or farther, so that the order is no longer right.
bool PanelDrawing::FindChanges(bool allChanged) {
    for (Node& node : m_nodes) {
        node.alphaAbove = node.above < 0 ? 1 : m_nodes[node.above].alpha;
        node.alpha = node.alphaAbove * Limited(node.fadeable->Alpha());
        if (!node.widget) continue;
        const WidgetLook* look = node.widget->m_drawn.look.get();
        if (node.alpha == 0 && (!look || !IsDrawn(*look))) continue;

        bool moved = !look || look->m_moves != node.object->Moves();
        if (moved && FrontPlace::Z(*node.object) != m_sheets[node.sheet].z) return false;
        if (moved || allChanged || node.widget->m_drawn.changed || look->m_alphaAbove != node.alphaAbove ||
            look->m_layer != node.object->Layer())
            m_sheets[node.sheet].changed = true;
    }
    return true;
}

// True when all letters must be drawn anew.
bool PanelDrawing::ReadCameras() {
    std::uint32_t pages = Font::PagesVersion();
    Font::TidyPages();
    Array<float, 32> before = m_pixelsPerUnit;
    for (const Ref<Camera>& camera : Camera::InOrder()) {
        // With perspective a text's size changes with its distance; it is drawn in its own size and
        // stretched.
        float pixels = camera->FlatHeight() > 0 ? camera->PixelsPerUnit() : 0;
        for (int layer = 0; layer < 32; ++layer) {
            if (camera->Shows(layer)) m_pixelsPerUnit[layer] = pixels;
        }
    }
    return m_pixelsPerUnit != before || pages != Font::PagesVersion();
}

void PanelDrawing::Refresh(Widget& widget, WidgetLook& look) const {
    // A text that grows and shrinks is drawn anew only when it has doubled or halved.
    float pixels = m_pixelsPerUnit[widget.Owner().Layer() & 31];
    float scale = glm::length(Vec3(widget.Owner().WorldMatrix()[1]));
    pixels = pixels > 0 && scale > 0 ? pixels * std::exp2(std::round(std::log2(scale))) : 1;
    if (!widget.m_drawn.changed && look.m_pixelsPerUnit == pixels &&
        look.m_letterPages == Font::PagesVersion())
        return;
    widget.m_drawn.changed = false;
    look.m_pixelsPerUnit = pixels;
    look.m_letterPages = Font::PagesVersion();
    // Filled in one place that has room already, then taken over in its final size.
    static WidgetLook filled;
    filled.m_pixelsPerUnit = pixels;
    filled.m_pieces.clear();
    filled.m_runs.clear();
    Guard({widget.Type().name, "Fill"}, [&] { widget.Fill(filled); });
    look.m_pieces = filled.m_pieces;
    look.m_runs = filled.m_runs;
}

void PanelDrawing::Join(Sheet& sheet) {
    sheet.changed = false;
    std::size_t used = 0;
    auto batchFor = [&](const PanelBatch::Kind& kind, const Bounds& bounds) -> PanelBatch& {
        // Into an earlier batch, unless something that was drawn since then lies there.
        for (std::size_t i = used; i-- > 0;) {
            if (sheet.batches[i]->Holds() == kind) return *sheet.batches[i];
            if (sheet.batches[i]->Touches(bounds)) break;
        }
        if (used == sheet.batches.size()) sheet.batches.push_back(std::make_unique<PanelBatch>());
        sheet.batches[used]->Restart(kind);
        return *sheet.batches[used++];
    };

    for (const Node* node : sheet.nodes) {
        std::unique_ptr<WidgetLook>& look = node->widget->m_drawn.look;
        if (!look) look = std::make_unique<WidgetLook>();
        look->m_order = nullptr;
        look->m_sorted = m_sorted;
        if (node->alpha == 0) continue;
        Refresh(*node->widget, *look);
        look->m_moves = node->object->Moves();
        look->m_alphaAbove = node->alphaAbove;
        look->m_layer = node->object->Layer();

        const Mat4& toWorld = node->object->WorldMatrix();
        for (const WidgetLook::Run& run : look->m_runs) {
            if (run.isTextured && !run.texture) continue; // its bundle was unloaded
            Bounds bounds;
            for (Vec2 corner : {run.low, run.high, Vec2(run.low.x, run.high.y), Vec2(run.high.x, run.low.y)})
                bounds.Include(Vec2(toWorld * Vec4(corner, 0, 1)));
            PanelBatch& batch =
                batchFor({run.texture, run.isTextured, run.blend, node->clipping, look->m_layer}, bounds);
            batch.Add(std::span(look->m_pieces).subspan(run.begin, run.end - run.begin), toWorld,
                      node->alphaAbove, bounds, run.onPixels);
            look->m_order = &batch.order;
        }
    }
    sheet.batches.resize(used);
}
