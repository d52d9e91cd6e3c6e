/*
 * Reads figures written as XML and plans, for each of them, the files to be made and the work that
 * makes them. PlanFigures opens one workshop of bodies, parts, palettes and moves, which the
 * figures share and only read. PlanFigure reads a figure to list its files and to keep its text as
 * the origin; the work comes later, when a new Figure reads it again and Make runs. Make finds the
 * joints, draws each as SVG, packs the drawings and only then writes the templates, which need to
 * know what was packed. Whatever is wrong is raised as an exception.
 */
#include "content/FigureMaker.h"

#include "content/AtlasPacker.h"
#include "content/Sources.h"
#include "platform/assets/Files.h"
#include "platform/base/ReadValue.h"
#include "platform/base/Text.h"

#include <pugixml.hpp>

#include <sstream>

namespace fs = std::filesystem;

namespace {

// Figures are drawn on a sheet: the ground is at 0, y goes down, and so many units are one of the world.
constexpr float UnitsPerMetre = 50;
// So x runs from -150 to 150 and y from -200 to 30, which leaves 30 units below the ground. With
// the Zoom below, a joint's drawing begins as 600 by 460 pixels.
constexpr Rect Sheet{-150, -200, 300, 230};
// A hundred of a picture's own units are one of the world.
constexpr float Zoom = 100 / UnitsPerMetre;

using Document = std::shared_ptr<pugi::xml_document>;

// Never returns, so callers can go on after a failed test as if it had held, as ReadXml and
// MovesOf do.
template <class... Parts> [[noreturn]] void Mistake(fmt::format_string<Parts...> format, Parts&&... parts) {
    throw std::runtime_error(fmt::format(format, std::forward<Parts>(parts)...));
}

// The document is shared because a pugi node is only a handle into it: whoever keeps a node has to
// keep the document as well.
Document ReadXml(const fs::path& file) {
    auto document = std::make_shared<pugi::xml_document>();
    pugi::xml_parse_result parsed = document->load_file(file.c_str());
    if (!parsed) Mistake("{}: {}", file.string(), parsed.description());
    return document;
}

// A figure that is like another one has all that it doesn't say itself, and its own shapes over the other's.
Document ReadFigure(const fs::path& file) {
    Document figure = ReadXml(file);
    pugi::xml_node own = figure->document_element();
    std::string like = own.attribute("like").value();
    if (like.empty()) return figure;
    // The model is read in the same way, so it can be like yet another one. It is freed at the end
    // of this call, which is why its attributes and children are copied and not just pointed to.
    Document model = ReadFigure(file.parent_path() / (like + ".xml"));
    for (pugi::xml_attribute said : model->document_element().attributes())
        if (!own.attribute(said.name())) own.append_copy(said);
    List<pugi::xml_node> joints(model->document_element().begin(), model->document_element().end());
    // Each copy goes to the very front, so the last has to go first: for A and B, B is put before
    // the figure's own children and then A before B. The order A, B, own is also that of drawing,
    // which puts the figure's own shapes on top.
    std::ranges::reverse(joints);
    for (const pugi::xml_node& joint : joints) own.prepend_copy(joint);
    return figure;
}

// Raw by default, without added spaces or line breaks. These texts are joined, compared and kept
// as origins; format_indent is for files that are written out.
std::string Printed(const pugi::xml_node& node, unsigned format = pugi::format_raw) {
    std::ostringstream text;
    node.print(text, "", format);
    return text.str();
}

// Gaps vanish here, so "Hat,,Cape" gives two names. Where the place in a list counts, as in
// OwnMovesOf, the list is split there instead.
List<std::string> Names(std::string_view list) {
    List<std::string> names;
    for (const std::string& name : Split(list, ','))
        if (!Trimmed(name).empty()) names.emplace_back(Trimmed(name));
    return names;
}

// What all figures are made from.
struct Workshop {
    // By the name of the file without its ending, which has to be the element name that a figure
    // uses for its kind.
    Map<std::string, Document> bodies;
    Map<std::string, pugi::xml_node> parts, palettes;
    // Owns the documents that the nodes in parts, palettes and moves point into, so it has to live
    // as long as they do.
    List<Document> read;
    std::map<std::string, std::map<std::string, pugi::xml_node>> moves; // by the body, then by name

    const std::map<std::string, pugi::xml_node>& MovesOf(const std::string& body) const {
        auto known = moves.find(body);
        if (known == moves.end()) Mistake("there are no moves for {}", body);
        return known->second;
    }
    // Both lookups raise instead of giving back an empty node, so a misspelt move stops the figure
    // and doesn't become an empty clip.
    pugi::xml_node MoveOf(const std::string& body, const std::string& name) const {
        auto known = MovesOf(body).find(name);
        if (known == MovesOf(body).end()) Mistake("{} has no move {}", body, name);
        return known->second;
    }
};

Workshop OpenWorkshop(const fs::path& figures) {
    Workshop shop;
    // Keeps the document before its root is handed out; without that the nodes stored below would
    // point into freed memory.
    auto keep = [&](const fs::path& file) {
        shop.read.push_back(ReadXml(file));
        return shop.read.back()->document_element();
    };
    for (const fs::path& file : FilesIn(figures / "bodies"))
        shop.bodies.insert_or_assign(file.stem().string(), ReadXml(file));
    // Parts of all the files share one set of names, so a name that comes twice is refused:
    // emplace leaves the first in place and says that it did.
    for (const fs::path& file : FilesIn(figures / "parts"))
        for (pugi::xml_node part : keep(file).children())
            if (!shop.parts.emplace(part.name(), part).second)
                Mistake("{}: there are two parts {}", file.string(), part.name());
    for (pugi::xml_node palette : keep(figures / "Palettes.xml").children())
        shop.palettes.emplace(palette.name(), palette);
    // A folder in moves is called like the body it belongs to and a file in it like the move:
    // moves/Hero/idle.clip is found as moves["Hero"]["idle"].
    for (const fs::path& set : FilesIn(figures / "moves"))
        for (const fs::path& clip : FilesIn(set))
            shop.moves[set.filename().string()][clip.stem().string()] = keep(clip);
    return shop;
}

// Moves in small letters belong to every figure of a kind; the others are chosen for attacks and skills.
bool IsForAll(std::string_view move) { return std::islower(static_cast<unsigned char>(move[0])); }

// An attack or a skill, which is played as one of the moves that its kind knows. So is what a figure does in
// another way than all of its kind.
struct OwnMove {
    // The name is what the clip will be called, "like" the move of the kind that it is copied
    // from.
    std::string name, like;
    int nPlace = -1; // 2 for "skill_02"
};
// SetMoves, FilesOf and Make all go through this list, so the template names just the clips that
// are planned and written.
List<OwnMove> OwnMovesOf(const Workshop& shop, const pugi::xml_node& figure) {
    List<OwnMove> moves;
    // With idle="Float" on the figure, its own clip idle is made from the kind's move Float.
    // SetMoves leaves the kind's idle out by the same test.
    if (auto kind = shop.moves.find(figure.name()); kind != shop.moves.end())
        for (auto& [name, clip] : kind->second)
            if (auto like = figure.attribute(name.c_str()); like && IsForAll(name))
                moves.push_back({name, like.value()});
    for (auto [list, name] :
         {std::pair("attacks", "attack"), std::pair("skills", "skill"), std::pair("flights", "fly_skill")}) {
        // Counts the gaps too, so that a skill keeps its number: skills="Bolt,,Heal" gives
        // skill_00 and skill_02, and nothing for 1.
        int nPlace = 0;
        for (const std::string& like : Split(figure.attribute(list).value(), ',')) {
            if (!Trimmed(like).empty())
                moves.push_back({fmt::format("{}_{:02}", name, nPlace), std::string(Trimmed(like)), nPlace});
            ++nPlace;
        }
    }
    return moves;
}

// A figure without grades is called like its source, and nothing else in the bundle may be.
std::string AtlasOf(std::string_view figure) { return fmt::format("{}Parts", figure); }

// The owner is a kind for shared moves and a figure for its own. The same "owner.clip" is what
// SetMoves puts in the template, so the two have to change together.
fs::path ClipFile(const fs::path& bundles, std::string_view owner, std::string_view clip) {
    return bundles / "unit" / fmt::format("{}.{}.clip", owner, clip);
}

// Windows find the icon of a unit by the name of its body.
fs::path IconFile(const fs::path& bundles, std::string_view body) {
    return bundles / "uitexture_icon_unit" / fmt::format("{}.png", body);
}

// Eyes and mouths look as people feel. What says nothing of it is always there.
constexpr std::string_view Calm = "Calm";
// "when" is a list of moods. A shape for calm and angry faces says "Calm,Angry", for Calm has to
// be named like any other mood.
bool IsInMood(const pugi::xml_node& shape, std::string_view mood) {
    auto when = shape.attribute("when");
    return !when || Names(when.value()).Contains(std::string(mood));
}

// How a figure is called where it speaks: calm, and in each of its moods.
struct Portrait {
    std::string name, mood;
};
// With speaks="Ann,Bob" and moods="Sad" this gives Ann, Ann_Sad, Bob and Bob_Sad. The files are
// planned and drawn from this one list.
List<Portrait> SpeakerPortraits(const pugi::xml_node& figure) {
    List<Portrait> portraits;
    for (const std::string& name : Names(figure.attribute("speaks").value())) {
        portraits.push_back({name, std::string(Calm)});
        for (const std::string& mood : Names(figure.attribute("moods").value()))
            portraits.push_back({fmt::format("{}_{}", name, mood), mood});
    }
    return portraits;
}
fs::path SpeakerFile(const fs::path& bundles, const std::string& name) {
    return bundles / "uitexture_unitportrait" / (name + ".png");
}

// One figure on the workbench.
class Figure {
public:
    // The root is taken from m_file, so m_file has to stay declared before m_source: members are
    // set up in the order of their declaration. The workshop is only referred to and has to
    // outlive the figure.
    Figure(const Workshop& shop, const fs::path& file)
        : m_shop(shop), m_file(ReadFigure(file)), m_source(m_file->document_element()),
          m_name(file.stem().string()) {
        // The figure's root element names its kind, and by it the body, the moves and the joints
        // are chosen.
        const Document* body = shop.bodies.Find(m_source.name());
        if (!body) Mistake("there is no body {}", m_source.name());
        m_body = (*body)->document_element();
    }

    void Make(const fs::path& bundles, const List<std::string>& templates);

private:
    struct Joint {
        std::string name;
        Vec3 at{0}; // on the sheet; z grows to the back
        bool bShown = true;
    };
    void FindJoints(const pugi::xml_node& element, Vec3 at);
    // Asked for by FindJoints and by WriteTemplate, so that portraits and the template agree on
    // where a joint is.
    std::string PlaceOf(const pugi::xml_node& element) const;

    std::string ColorOf(std::string_view word) const;
    void Paint(pugi::xml_node drawing) const;
    std::string DrawingOf(const std::string& joint, int grade, std::string_view mood = Calm) const;

    void WriteTemplate(const fs::path& file, int grade) const;
    void SetJoint(pugi::xml_node element, int grade) const;
    void SetMoves(pugi::xml_node body) const;
    std::string ClipFor(const OwnMove& move) const;
    std::string Whole(int grade, std::string_view mood = Calm) const;
    Vec3 Face() const;
    void DrawPortraits(const fs::path& folder) const;
    void DrawIcon(const fs::path& file, int grade) const;
    void DrawSpeaker(const fs::path& bundles) const;

    const Workshop& m_shop;
    Document m_file;
    pugi::xml_node m_source, m_body;
    std::string m_name;
    List<Joint> m_joints;
    List<Drawing> m_drawings;
    // An index into m_drawings, as equal drawings are shared. A joint that has nothing to show in
    // a grade has no entry.
    std::map<std::pair<std::string, int>, std::size_t> m_pictures; // of each joint and grade
};

// A figure may have a joint or a marker elsewhere than others of its kind. Unless it says more, that is as
// near as theirs: else a leg behind the body would come before the face.
std::string Figure::PlaceOf(const pugi::xml_node& element) const {
    std::string usual = element.attribute("at").value();
    for (pugi::xml_node joint : m_source.children(element.attribute("name").value()))
        if (std::string own = joint.attribute("at").value(); !own.empty()) {
            // With a usual place of "0.2 1.1 0.5", an own "0.3 1" becomes "0.3 1 0.5", while an
            // own "0.3 1 0" stands as it is.
            List<std::string> depth = Split(usual, ' ');
            return Split(own, ' ').size() == 2 && depth.size() == 3 ? fmt::format("{} {}", own, depth[2])
                                                                    : own;
        }
    return usual;
}

// Places are relative to the element around them, so they add up on the way down, through elements
// that aren't joints as well. A place has two or three numbers; an element without one stands
// where its parent does.
void Figure::FindJoints(const pugi::xml_node& element, Vec3 at) {
    Vec3 step(0);
    if (std::string place = PlaceOf(element); !place.empty() && !ReadValue(place, step)) {
        Vec2 flat(0);
        if (!ReadValue(place, flat)) Mistake("{} can't stand at {}", element.name(), place);
        step = Vec3(flat, 0);
    }
    // Turns world units into those of the sheet, where up is negative: a step of 0.5 1.2 becomes
    // 25 -60. Depth is only compared, never drawn, and so isn't scaled.
    at += step * Vec3(UnitsPerMetre, -UnitsPerMetre, 1);
    if (element.name() == std::string_view("Joint"))
        m_joints.push_back(
            {element.attribute("name").value(), at, element.attribute("active").as_bool(true)});
    for (pugi::xml_node inner : element.children()) FindJoints(inner, at);
}

// A colour by its name in the figure, its palette or the common one. "cloth-" is its shadow, "cloth+" its
// light.
std::string Figure::ColorOf(std::string_view word) const {
    constexpr Color Ink{0.11f, 0.07f, 0.16f, 1}, White;
    char shade = word.empty() ? ' ' : word.back();
    // Only one sign is cut off, and an empty word has none, since back() may not be asked of it.
    std::string name(word.substr(0, word.size() - (shade == '-' || shade == '+')));
    std::string_view found = m_source.attribute(name.c_str()).value();
    // The first that knows the name wins: the figure itself, then its palette, then Common. A
    // figure can so change one colour and keep the rest of its palette.
    for (std::string_view palette : {m_source.attribute("palette").value(), "Common"})
        if (const pugi::xml_node* colors = m_shop.palettes.Find(palette); colors && found.empty())
            found = colors->attribute(name.c_str()).value();
    Color color;
    // What isn't the name of a colour stays as it was written, so "none" or "#ffffff" can stand in
    // a drawing as in any SVG.
    if (found.empty() || !ReadValue(found, color)) return std::string(word);
    // Goes the given share of the way to the other colour. White with a "-" becomes 0.8042 0.7954
    // 0.8152, which is written as #cdcbd0.
    auto mix = [&](const Color& other, float share) {
        color = {color.r + (other.r - color.r) * share, color.g + (other.g - color.g) * share,
                 color.b + (other.b - color.b) * share, 1};
    };
    if (shade == '-') mix(Ink, 0.22f);
    if (shade == '+') mix(White, 0.3f);
    auto byte = [](float part) { return static_cast<int>(part * 255 + 0.5f); };
    return fmt::format("#{:02x}{:02x}{:02x}", byte(color.r), byte(color.g), byte(color.b));
}

// Changes the drawing in place, so it may only be given copies: the workshop's shapes are shared
// by figures with other palettes. Colours count only in these three attributes, not in a style.
void Figure::Paint(pugi::xml_node drawing) const {
    for (const char* use : {"fill", "stroke", "stop-color"})
        if (auto color = drawing.attribute(use)) color.set_value(ColorOf(color.value()).c_str());
    for (pugi::xml_node inner : drawing.children()) Paint(inner);
}

// The shared parts that cover a joint, what is drawn for this figure alone, and over it what shows its grade.
// "-Face" leaves out what all of its kind have.
std::string Figure::DrawingOf(const std::string& joint, int grade, std::string_view mood) const {
    // The body's parts come first and the figure's after them, and later ones are drawn over
    // earlier ones. The list is gone through in order, so a "-" can only take out what was added
    // before it.
    List<std::string> names = Names(m_body.attribute("parts").value());
    for (const std::string& own : Names(m_source.attribute("parts").value()))
        if (!own.starts_with('-'))
            names.push_back(own);
        else if (!std::erase(names, own.substr(1)))
            Mistake("{} has no part {} to leave out", m_source.name(), own.substr(1));

    pugi::xml_document sheet;
    // Takes what stands under elements called like the joint, in a shared part and in the figure
    // alike. "when" is taken off the copy, as it means nothing in an SVG and would make equal
    // drawings differ in Make.
    auto add = [&](const pugi::xml_node& part) {
        for (pugi::xml_node covered : part.children(joint.c_str()))
            for (pugi::xml_node shape : covered.children())
                if (IsInMood(shape, mood)) sheet.append_copy(shape).remove_attribute("when");
    };
    auto addShared = [&](const std::string& name) {
        const pugi::xml_node* part = m_shop.parts.Find(name);
        if (!part) Mistake("there is no part {}", name);
        add(*part);
    };
    std::ranges::for_each(names, addShared);
    add(m_source);
    // A figure with grades needs a part for each of them, from Grade0 on; one that is missing is a
    // mistake, even if it would be empty for this joint.
    if (m_source.attribute("grades")) addShared(fmt::format("Grade{}", grade));
    Paint(sheet);
    return Printed(sheet);
}

// The corner of the part is moved to 0 0 before it is scaled, so a sheet point x y lands on the
// pixel (x - part.x) * zoom, (y - part.y) * zoom. What lies outside the part is outside the
// picture.
std::string Svg(std::string_view shapes, const Rect& part, float zoom) {
    return fmt::format(R"svg(<svg xmlns="http://www.w3.org/2000/svg" width="{}" height="{}">)svg"
                       R"svg(<g transform="scale({}) translate({} {})">{}</g></svg>)svg",
                       part.width * zoom, part.height * zoom, zoom, -part.x, -part.y, shapes);
}

// Joints without a picture in this grade stay as plain objects, since others may hang on them. It
// can run only after PackDrawings, because Make sets no area in the drawings itself.
void Figure::SetJoint(pugi::xml_node element, int grade) const {
    std::string name = element.attribute("name").value();
    auto joint = std::ranges::find(m_joints, name, &Joint::name);
    auto picture = m_pictures.find({name, grade});
    element.set_name("Object");
    if (picture == m_pictures.end()) return;
    const Drawing& drawing = m_drawings[picture->second];
    const Rect& area = drawing.area;
    // The joint in pixels of the packed picture. For a joint at 0 -100 and an area that begins at
    // 280 150 and is 100 by 80, that is 300 200 less 280 150, so 20 50. Written as shares, with
    // height counted from below, it is "0.2000 0.3750".
    Vec2 pivot = (Vec2(joint->at) - Vec2(Sheet.x, Sheet.y)) * Zoom - Vec2(area.x, area.y);
    auto set = [&](const char* field, const std::string& value) {
        element.append_attribute(field).set_value(value.c_str());
    };
    element.set_name("ScenePicture");
    set("materials", "Prefabs/Unit/Figure");
    set("atlas", AtlasOf(m_name));
    set("picture", drawing.name);
    set("pivot", fmt::format("{:.4f} {:.4f}", pivot.x / area.width, 1 - pivot.y / area.height));
}

// Only events that stand directly in the clip count, and of those only the two calls that hit or
// shoot.
int CountBlows(const pugi::xml_node& clip) {
    int count = 0;
    for (pugi::xml_node event : clip.children("Event")) {
        std::string_view call = event.attribute("call").value();
        count += call == "ActEvent_Hit" || call == "ActEvent_FireBullet";
    }
    return count;
}

// What it can do like all of its kind, and its own attacks and skills; each strikes as often as its clip
// says.
void Figure::SetMoves(pugi::xml_node body) const {
    std::string kind = m_source.name(), clips;
    auto add = [&](std::string_view owner, std::string_view clip) {
        clips += fmt::format("{}{}.{}", clips.empty() ? "" : ", ", owner, clip);
    };
    for (auto& [name, clip] : m_shop.MovesOf(kind))
        if (IsForAll(name) && !m_source.attribute(name.c_str())) add(kind, name);
    // Keyed by literals, which end in a zero; data() below relies on that.
    std::map<std::string_view, std::string> counts;
    for (const OwnMove& move : OwnMovesOf(m_shop, m_source)) {
        add(m_name, move.name);
        // Moves that only replace one of the kind's have no place in a list, and flights get a
        // clip but no count.
        if (move.nPlace < 0 || move.name.starts_with("fly_")) continue;
        int nBlows = CountBlows(m_shop.MoveOf(kind, move.like));
        std::string& list = counts[move.name.starts_with("attack") ? "aAttack_Cnt" : "aSkillAtkCnt"];
        // A list has one entry more than it has spaces, and gaps are filled with 1 so that each
        // count stands at the place of its move. If skill_00 strikes twice and skill_02 three
        // times, "2" grows to "2, 1" and then to "2, 1, 3".
        for (int i = static_cast<int>(std::ranges::count(list, ' ')) + !list.empty(); i < move.nPlace; ++i)
            list += list.empty() ? "1" : ", 1";
        list += fmt::format("{}{}", list.empty() ? "" : ", ", std::max(nBlows, 1));
    }
    body.append_attribute("ClipPlayer.clips").set_value(clips.c_str());
    for (auto& [field, list] : counts) body.append_attribute(field.data()).set_value(list.c_str());
}

void Figure::WriteTemplate(const fs::path& file, int grade) const {
    pugi::xml_document made;
    pugi::xml_node root = made.append_copy(m_body);
    // These two are read by this tool, from m_body, and aren't fields of the template, so they are
    // taken off the copy.
    for (const char* ours : {"parts", "face"}) root.remove_attribute(ours);
    pugi::xml_node body = root.child("CpActCtrl");
    SetMoves(body);
    // A dot tells a field of a component, which is passed on as it is, from what the figure says
    // to this tool, such as its palette or its parts.
    for (pugi::xml_attribute field : m_source.attributes())
        if (std::string_view(field.name()).find('.') != std::string_view::npos)
            body.append_attribute(field.name()).set_value(field.value());
    if (auto scale = m_source.attribute("scale")) body.append_attribute("scale").set_value(scale.value());

    List<pugi::xml_node> joints;
    // Sets the places and gathers the joints while they are still called Joint, for SetJoint
    // renames them. Setting "at" does nothing for an element that has none.
    auto collect = [&](auto&& self, const pugi::xml_node& element) -> void {
        if (element.name() == std::string_view("Joint")) joints.push_back(element);
        element.attribute("at").set_value(PlaceOf(element).c_str());
        for (pugi::xml_node inner : element.children()) self(self, inner);
    };
    collect(collect, root);
    for (pugi::xml_node joint : joints) SetJoint(joint, grade);
    WriteWhole(file, Printed(made, pugi::format_indent));
}

// What a move's effects are called can depend on the figure's colours: "Effect_Staff_{palette}".
std::string Figure::ClipFor(const OwnMove& move) const {
    // Done on the printed text, so the mark is replaced wherever it stands in the clip. It works
    // only for a figure's own moves, as those of the kind are copied without a change.
    return Replace(Printed(m_shop.MoveOf(m_source.name(), move.like), pugi::format_indent), "{palette}",
                   m_source.attribute("palette").value());
}

// All that is drawn of it, from back to front.
std::string Figure::Whole(int grade, std::string_view mood) const {
    List<Joint> joints = m_joints;
    // A greater z is farther back and is drawn first. The sort is stable, so joints of equal depth
    // keep the order of the body, in which a parent comes before what hangs on it.
    std::ranges::stable_sort(joints, std::greater(), [](const Joint& joint) { return joint.at.z; });
    std::string shapes;
    for (const Joint& joint : joints)
        if (joint.bShown) shapes += DrawingOf(joint.name, grade, mood);
    return shapes;
}

// Its middle and the height of what is around it.
Vec3 Figure::Face() const {
    Vec3 face(0);
    // The figure's own face goes before that of its body. The height has to be above 0, because
    // the scales of the pictures are found by dividing by it.
    auto said = m_source.attribute("face") ? m_source.attribute("face") : m_body.attribute("face");
    if (!ReadValue(said.value(), face) || face.z <= 0) Mistake("its portrait needs a face");
    return face;
}

// Head and shoulders: for one to three heroes with all that he holds, for more as much as fits on a card.
void Figure::DrawPortraits(const fs::path& folder) const {
    std::string name = m_source.attribute("portrait").value();
    if (name.empty()) return;
    Vec3 face = Face();
    constexpr struct {
        std::string_view name;
        Vec2 pixels;
        int lean;
    } sizes[] = {{"M", {704, 360}, 0}, {"S", {246, 360}, 25}};
    // Both sizes share the scale that makes the face's height fill the picture's. For a height of
    // 90 it is 4, so M shows 176 by 90 units and S 61.5 by 90, both around the middle of the face.
    float zoom = sizes[0].pixels.y / face.z;
    for (const auto& size : sizes) {
        Vec2 cut = size.pixels / zoom, corner = Vec2(face) - cut / 2.0f;
        DrawSvgText(Svg(Whole(0), {corner.x, corner.y, cut.x, cut.y}, zoom),
                    folder / fmt::format("{}_{}.png", name, size.name), size.lean);
    }
}

// As large as dialogues show it, from the hat to the belt. Flames, horns and what he holds are never cut off:
// then he is drawn a little smaller.
void Figure::DrawSpeaker(const fs::path& bundles) const {
    constexpr float Pixels = 480, Farther = 1.2f, Air = 4;
    Vec3 face = Face();
    // The square would begin Air above the face's height and end at the belt. For a face at y -120
    // that is 60 high, the side is 72 and the belt is at -82.
    float side = face.z * Farther, belt = face.y - face.z / 2 - Air + side;
    // Measured at a scale of 1, so pixels are units counted from the sheet's corner, and only down
    // to the belt, so that wide feet don't make the figure smaller.
    Rect drawn = DrawnPartOf(Svg(Whole(0), {Sheet.x, Sheet.y, Sheet.width, belt - Sheet.y}, 1));
    float left = Sheet.x + drawn.x - Air, top = Sheet.y + drawn.y - Air, width = drawn.width + 2 * Air;
    // Grows until all that was measured fits. If the hat of the example reaches up to -180, the
    // top is -184 with its air, and the side becomes 102 instead of 72.
    side = std::max({side, belt - top, width});
    // The belt stays at the lower edge. Sideways the face is in the middle unless something would
    // then be cut off. As the side is at least the width, the lower bound of clamp is never above
    // the upper one, which it requires.
    Rect cut{std::clamp(face.x - side / 2, left + width - side, left), belt - side, side, side};
    // The cut comes from the calm figure and serves for all moods, so the figure keeps its size
    // and place when its mood changes.
    for (const Portrait& portrait : SpeakerPortraits(m_source))
        DrawSvgText(Svg(Whole(0, portrait.mood), cut, Pixels / side), SpeakerFile(bundles, portrait.name));
}

// A square in lists, nearer than a portrait, on a ground in the colour of its element.
void Figure::DrawIcon(const fs::path& file, int grade) const {
    constexpr float Pixels = 144, Nearer = 0.8f;
    Vec3 face = Face();
    float side = face.z * Nearer;
    Rect cut{face.x - side / 2, face.y - side / 2, side, side};
    pugi::xml_document ground;
    // Drawn in a square of 1 by 1 that the transform lays exactly over the cut. The fills are
    // names of colours, so they have to go through Paint before they are an SVG's.
    ground.load_string(fmt::format(R"svg(<g transform="translate({} {}) scale({})">)svg"
                                   R"svg(<rect width="1" height="1" fill="deep"/>)svg"
                                   R"svg(<circle cx="0.5" cy="0.45" r="0.62" fill="cloak"/>)svg"
                                   R"svg(<circle cx="0.5" cy="0.45" r="0.42" fill="light-"/></g>)svg",
                                   cut.x, cut.y, side)
                           .c_str());
    Paint(ground);
    DrawSvgText(Svg(Printed(ground) + Whole(grade), cut, Pixels / side), file);
}

void Figure::Make(const fs::path& bundles, const List<std::string>& templates) {
    // Comes first, since all that is drawn goes through m_joints. It adds to the list, so a Figure
    // is made only once.
    FindJoints(m_body, Vec3(0));
    // Stands before the way out below, because people who only speak have no templates but do have
    // these pictures. It also asks for a face of every figure, even of one that doesn't speak.
    DrawSpeaker(bundles);
    if (templates.empty()) return;
    std::map<std::string, std::size_t> known; // equal pictures are one
    for (const Joint& joint : m_joints)
        for (int grade = 0; grade < std::ssize(templates); ++grade) {
            std::string shapes = DrawingOf(joint.name, grade);
            if (shapes.empty()) continue;
            // The index is that of the drawing about to be added, and it is kept only if the
            // shapes are new. When a Head changes just in grade 2, grades 0 and 1 share Head, and
            // the other picture is Head2.
            auto [drawn, isNew] = known.emplace(shapes, m_drawings.size());
            if (isNew)
                m_drawings.push_back({.name = grade ? fmt::format("{}{}", joint.name, grade) : joint.name,
                                      .svg = Svg(shapes, Sheet, Zoom)});
            m_pictures[{joint.name, grade}] = drawn->second;
        }
    // Has to come before the templates, whose pivots are reckoned from the area of each drawing.
    PackDrawings(m_drawings, bundles / "unit" / (AtlasOf(m_name) + ".atlas"));
    for (int grade = 0; grade < std::ssize(templates); ++grade) {
        WriteTemplate(bundles / "unit" / (templates[grade] + ".xml"), grade);
        DrawIcon(IconFile(bundles, templates[grade]), grade);
    }
    for (const OwnMove& move : OwnMovesOf(m_shop, m_source))
        WriteWhole(ClipFile(bundles, m_name, move.name), ClipFor(move));
    DrawPortraits(bundles / "uitexture_skillportrait");
}

// Names go in with the contents, so a file that is renamed, added or removed changes the result as
// an edit does. A file that can't be read counts as empty.
std::string BytesOf(const fs::path& folder) {
    std::string all;
    for (const fs::path& file : FilesIn(folder))
        all += fs::is_directory(file) ? BytesOf(file)
                                      : fmt::format("{} {}", file.string(), ReadFile(file).value_or(""));
    return all;
}

// One for each grade.
List<std::string> TemplatesOf(const pugi::xml_node& figure, const fs::path& file) {
    // Three grades of Knight give Knight0, Knight1 and Knight2. Without grades there is the name
    // alone, or nothing for what lies in the folder people.
    std::string name = file.stem().string();
    int grades = figure.attribute("grades").as_int();
    bool onlySpeaks = file.parent_path().filename() == "people";
    if (!grades) return onlySpeaks ? List<std::string>() : List<std::string>{name};
    List<std::string> templates;
    for (int grade = 0; grade < grades; ++grade) templates.push_back(fmt::format("{}{}", name, grade));
    return templates;
}

// Has to name just what Make writes, though nothing is drawn yet. Both take names from the same
// helpers, but the endings of the portraits stand here and in DrawPortraits, and a new size has to
// be added to both.
List<fs::path> FilesOf(const Workshop& shop, const pugi::xml_node& figure, const std::string& name,
                       const List<std::string>& templates, const fs::path& bundles) {
    List<fs::path> files;
    for (const Portrait& speaker : SpeakerPortraits(figure))
        files.push_back(SpeakerFile(bundles, speaker.name));
    if (templates.empty()) return files;
    for (std::string_view ending : {".atlas", ".png"})
        files.push_back(bundles / "unit" / (AtlasOf(name) + std::string(ending)));
    for (const std::string& one : templates) {
        files.push_back(bundles / "unit" / (one + ".xml"));
        files.push_back(IconFile(bundles, one));
    }
    for (const OwnMove& move : OwnMovesOf(shop, figure)) files.push_back(ClipFile(bundles, name, move.name));
    std::string portrait = figure.attribute("portrait").value();
    for (std::string_view size : {"_M.png", "_S.png"})
        if (!portrait.empty())
            files.push_back(bundles / "uitexture_skillportrait" / (portrait + std::string(size)));
    return files;
}

FigurePlan PlanFigure(std::shared_ptr<const Workshop> shop, const fs::path& file, const fs::path& bundles) {
    Document source = ReadFigure(file);
    pugi::xml_node figure = source->document_element();
    List<std::string> templates = TemplatesOf(figure, file);
    // The origin is printed after "like" was followed, so a change in the model also changes the
    // figures that are like it. The work holds copies and a share of the workshop, and so can run
    // long after PlanFigures has returned.
    return {file, FilesOf(*shop, figure, file.stem().string(), templates, bundles), Printed(figure), [=] {
                try {
                    Figure(*shop, file).Make(bundles, templates);
                } catch (const std::exception& mistake) { Mistake("{}: {}", file.string(), mistake.what()); }
            }};
}

// What all of a kind can do is copied as it is.
FigurePlan PlanMove(const fs::path& source, const fs::path& made, const pugi::xml_node& clip) {
    return {source, {made}, Printed(clip), [=] {
                // Without overwrite_existing the copy would fail when an older one is already
                // there.
                fs::copy_file(source, made, fs::copy_options::overwrite_existing);
            }};
}

}

// The work isn't done here, but the files are read here: a broken shared file or figure raises at
// once, while a missing part or move shows only when its figure is made.
List<FigurePlan> PlanFigures(const fs::path& figures, const fs::path& bundles) {
    List<FigurePlan> plans;
    if (!fs::is_directory(figures)) return plans;
    auto shop = std::make_shared<const Workshop>(OpenWorkshop(figures));
    for (auto& [body, moves] : shop->moves)
        for (auto& [name, clip] : moves)
            if (IsForAll(name))
                plans.push_back(PlanMove(figures / "moves" / body / (name + ".clip"),
                                         ClipFile(bundles, body, name), clip));

    // Any change in the palettes, bodies, parts or moves makes all figures anew, as it isn't
    // worked out which of them use what. The shared moves have only their own text as origin.
    std::string shared = FIGURES_VERSION + ReadFile(figures / "Palettes.xml").value_or("");
    for (const char* folder : {"bodies", "parts", "moves"}) shared += BytesOf(figures / folder);
    for (std::string_view kind : {"heroes", "pets", "monsters", "bosses", "people"})
        for (const fs::path& file : FilesIn(figures / kind)) {
            plans.push_back(PlanFigure(shop, file, bundles));
            plans.back().origin += shared;
        }
    return plans;
}
