#pragma once

#include "core/resources/ResourceMgr.h"
#include "game/Main.h"
#include "support/GameTest.h"

// A test with bundles of its own, in a build for testers, whose developer log tells what is missing.

class ResourceTest : public GameTest {
protected:
    using Texts = List<std::string>;

    ResourceTest() {
        MakeBuild(TesterBuild);
        Main::MakeIdle();
    }

    static Ref<Bundle> AddBundle(const std::string& name, const std::map<std::string, std::string>& files) {
        Ref<Bundle> bundle = OpenBundle(name, MakeBundle(files));
        ResourceMgr::AddBundle(name, bundle);
        return bundle;
    }

    // What was written to the developer log since the last time.
    Texts NewLines() {
        Texts lines = DeveloperLog::Kept();
        std::size_t known = std::exchange(m_knownLines, lines.size());
        lines.erase(lines.begin(), lines.begin() + static_cast<std::ptrdiff_t>(known));
        return lines;
    }

private:
    std::size_t m_knownLines = 0;
};
