/*
 * Checks how XML templates become objects with components, and what is reported when they are
 * wrong. Elements name a component or another template, attributes set fields without their m_
 * prefix, and an element called like a field of something above it is put into that field. The
 * components here offer the kinds of field this has to work with: texts, numbers, enums, arrays,
 * lists, records and references. Mistakes inside a template are logged and skipped, while a text
 * that can't be read at all or exceeds a limit gives no template.
 */
#include "platform/assets/Assets.h"
#include "support/GameTest.h"

namespace {

enum class Side { Left, Right };

class Board : public Component {
public:
    std::string m_text;
    FIELDS(m_text)
};

class Sign : public Board {
public:
    int m_size = 20;
    Side m_side = Side::Left;
    Array<int, 3> m_values{};
    Ref<TextAsset> m_story;
    // Inherited adds the fields of the base, without which a Sign would have no text to set.
    FIELDS(Inherited<Board>(this), m_size, m_side, m_values, m_story)
};
REGISTER(Sign)

struct Goods {
    // A record inside a component's array. Its fields are reached from markup through the array,
    // as in field="m_aGoods.m_goParent".
    Ref<Object> m_goParent;
    Ref<Sign> m_Price;
    FIELDS(m_goParent, m_Price)
};

class Shop : public Component {
public:
    Ref<Sign> m_Title;
    Array<Ref<Sign>, 2> m_aTab;
    List<Ref<Object>> m_aStar;
    Array<Goods, 2> m_aGoods;
    Ref<Object> m_Keeper;
    FIELDS(m_Title, m_aTab, m_aStar, m_aGoods, m_Keeper)
};
REGISTER(Shop)

}

class TemplateTest : public GameTest {};

TEST_F(TemplateTest, ChildrenFindTheirFieldsByName) {
    // The name serves as the field unless a field attribute says otherwise, so "shields" keeps its
    // own name and still becomes the second tab. Keeper goes the other way: it names an object,
    // which may stand further down.
    Ref<Shop> shop = Make(R"(
        <Shop layer="5" Keeper="keeper">
            <Sign name="m_Title" text="Open &amp; ready" size="30" side="Right" values="7, 8, 9"/>
            <Object name="tabs" at="10 -20" turn="0 0 90" scale="2" active="false" tag="Tabs">
                <Sign name="m_aTab" text="Swords"/>
                <Sign name="shields" field="m_aTab" text="Shields" enabled="false"/>
            </Object>
            <Object name="m_aStar"/><Object name="m_aStar"/><Object name="m_aStar"/>
            <Object name="m_aGoods"><Sign name="m_Price" text="10"/></Object>
            <Object name="second" field="m_aGoods.m_goParent"><Sign name="m_Price" text="20"/></Object>
            <Object><Object name="keeper" Sign.text="Hello"/></Object>
        </Shop>)")
                         ->Get<Shop>();

    EXPECT_EQ(shop->m_Title->m_text, "Open & ready");
    EXPECT_EQ(shop->m_Title->m_size, 30);
    EXPECT_EQ(shop->m_Title->m_side, Side::Right);
    EXPECT_EQ(shop->m_Title->m_values, (Array<int, 3>{7, 8, 9}));
    // The layer was given to the shop only and has passed to the objects below it.
    EXPECT_EQ(shop->m_Title->Owner().Layer(), 5);
    EXPECT_EQ(shop->m_aTab[0]->m_text, "Swords");
    EXPECT_EQ(shop->m_aTab[1]->m_text, "Shields");
    EXPECT_FALSE(shop->m_aTab[1]->IsEnabled());
    EXPECT_EQ(shop->m_aStar.size(), 3u);
    EXPECT_EQ(shop->m_aGoods[0].m_Price->m_text, "10");
    // The object "second" opened the second record by its field path, so the price inside it
    // belongs there and not to the first record.
    EXPECT_EQ(shop->m_aGoods[1].m_Price->m_text, "20");
    EXPECT_EQ(shop->m_aGoods[1].m_goParent->Name(), "second");
    EXPECT_EQ(shop->m_Keeper->Get<Sign>()->m_text, "Hello");
    // All of it belongs to the copy, not to the template.
    EXPECT_EQ(shop->m_aGoods[1].m_goParent->Parent(), Ref<Object>(&shop->Owner()));

    Ref<Object> tabs = shop->Owner().Find("tabs");
    // Two numbers leave z at 0, and a single number for the scale counts for all three axes.
    EXPECT_TRUE(Same(tabs->Position(), {10, -20, 0}));
    EXPECT_TRUE(Same(tabs->Angles(), {0, 0, 90}));
    EXPECT_TRUE(Same(tabs->Scale(), Vec3(2)));
    EXPECT_EQ(tabs->Tag(), "Tabs");
    EXPECT_FALSE(tabs->IsActive());
}

TEST_F(TemplateTest, LooksAreUsedAndAdjusted) {
    // A template in Looks called like a component sets the starting values for it, here a size of
    // 40 for each Sign that doesn't say otherwise.
    WriteFile("content/Looks/Sign.xml", R"(<Sign size="40"/>)");
    WriteFile("content/Looks/Button.xml", R"(
        <Object Sign.text="face"><Object><Sign name="caption" text="?"/></Object></Object>)");
    // Inside this file Button means the one in Looks and not the file itself. The shop beside it
    // gets this one, as its title reads "wide" and not "face".
    WriteFile("content/Windows/Button.xml", R"(<Button text="wide"/>)");
    // A prefix such as caption. reaches an object inside the used template, to set its text, its
    // place or the field it goes into.
    WriteFile("content/Windows/Shop.xml", R"(
        <Shop><Button name="m_Title" size="50" caption.text="OK" caption.at="3 4"/><Button caption.field="m_aTab"/></Shop>)");

    Ref<Object> window = Copy(Assets::Load("Windows/Shop"));
    EXPECT_EQ(window->Name(), "Shop(Clone)");
    Ref<Sign> title = window->Get<Shop>()->m_Title;
    EXPECT_EQ(title->m_text, "wide");
    // The nearest value wins: 40 comes from the look of Sign, 50 from the place where the button
    // is used.
    EXPECT_EQ(title->m_size, 50);
    Ref<Object> caption = title->Owner().FindBelow("caption");
    EXPECT_EQ(caption->Get<Sign>()->m_text, "OK");
    EXPECT_EQ(caption->Get<Sign>()->m_size, 40);
    EXPECT_TRUE(Same(caption->Position(), {3, 4, 0}));
    // The next use has the look as it was written.
    EXPECT_EQ(window->Child(1)->FindBelow("caption")->Get<Sign>()->m_text, "?");
    EXPECT_EQ(window->Get<Shop>()->m_aTab[0], window->Child(1)->FindBelow("caption")->Get<Sign>());
}

TEST_F(TemplateTest, MistakesAreReportedWithTheirLineAndTheRestIsRead) {
    // Each line is put into one and the same shop, so a mistake must not spoil the lines after it.
    struct {
        const char* line;
        const char* report;
    } const cases[] = {
        {R"(<Sgin text="x"/>)", "there is no component or template called Sgin"},
        {R"(<Sign txet="x"/>)", "Sign has no field txet"},
        {R"(<Sign Shop.Title="x"/>)", "there is no object x"},
        {R"(<Sign size="12px"/>)", "Sign.size can't be \"12px\""},
        {R"(<Sign values="1,2,3,4"/>)", "Sign.values can't be \"1,2,3,4\""},
        {R"(<Sign story="Missing"/>)", "Sign.story can't be \"Missing\""},
        {R"(<Sign layer="32"/>)", "layer can't be \"32\""},
        {R"(<Sign at="left"/>)", "at can't be \"left\""},
        {R"(<Sign caption.text="x"/>)", "there is no component or template called caption"},
        {R"(<Sign name="m_Titel"/>)", "nothing above has a field m_Titel"},
        {R"(<Object name="m_aTab"/>)", "the field expects a Sign"},
        {R"(<Object field="m_aGoods.m_Prize"/>)", "the record has no field m_Prize"},
        {R"(<Sign name="m_Title"/>)", "the field takes no more than 1"},
        {R"(Hello)", "texts stand in attributes, not between elements"},
    };
    std::string text = "<Shop>\n<Sign name='m_Title' text='first'/>\n";
    int line = 3;
    for (auto& wrong : cases) {
        text += wrong.line + std::string("\n");
        ExpectError(fmt::format("test:{}: {}", line++, wrong.report));
    }
    Ref<Object> window = Make(text + "<Sign\n name='last'\n txet='x'\n text='x'/></Shop>");
    ExpectError(fmt::format("test:{}: Sign has no field txet", line + 2));
    EXPECT_EQ(window->Find("last")->Get<Sign>()->m_text, "x");
    // One report for each mistake and no others that follow from it.
    EXPECT_EQ(Log::Kept().size(), std::size(cases) + 1);
}

TEST_F(TemplateTest, WhatIsNoSoundTemplateGivesNone) {
    std::string deep, huge = "<Object>", wrong = "<Object";
    // Wraps the text in one more pair each round, which makes 1000 levels.
    for (int i = 0; i < 1000; ++i) deep = "<Object>" + deep + "</Object>";
    for (int i = 0; i < 100'000; ++i) huge += "<Object/>";
    for (int i = 0; i < 100'000; ++i) wrong += " a.b='c'";
    struct {
        std::string text;
        const char* report;
    } const cases[] = {
        {"", "empty:1: "},
        {"<Object><Sign></Object>", "mixed:1: Start-end tags mismatch"},
        {"<Object>\n<Sign text='x", "cut:2: Error parsing element attribute"},
        {deep, "deep: elements stand too deeply inside each other"},
        {huge + "</Object>", "huge: more objects than any template may have"},
        {wrong + "/>", "wrong: more mistakes than anybody would make"},
        {std::string(5 << 20, ' '), "long: too large"},
    };
    // The single mistakes are logged first, before their number makes the reader give up on the
    // whole text.
    ExpectError("wrong:1: there is no component or template called a");
    for (auto& [text, report] : cases) {
        ExpectError(report);
        // The name of the template is what stands before the first colon of its report, so
        // "mixed:1: Start-end…" is read as "mixed".
        std::string_view name = report;
        EXPECT_FALSE(ReadTemplate(std::string(name.substr(0, name.find(':'))), text)) << report;
    }
}

TEST_F(TemplateTest, UseInACircleOrWithoutEndIsReported) {
    WriteFile("content/Looks/A.xml", "<Object><B/></Object>");
    WriteFile("content/Looks/B.xml", "<Object>\n<A/></Object>");
    // N0 uses N1 and so on up to N49, which uses an N50 that has no file. The limit stops the
    // chain at N33, long before that.
    for (int i = 0; i < 50; ++i)
        WriteFile(fmt::format("content/Looks/N{}.xml", i), fmt::format("<Object><N{}/></Object>", i + 1));
    ExpectError("Looks/B.xml:2: Looks/A.xml uses itself");
    // The circle is cut where it closes, in B, so A still loads with B as its child.
    EXPECT_EQ(Assets::Load<Template>("Looks/A")->Root()->ChildCount(), 1);
    ExpectError("N33 is used too deeply inside others");
    EXPECT_TRUE(ReadTemplate("test", "<N0/>"));
}
