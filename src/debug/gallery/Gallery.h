#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class ScrollView;
class Toggle;
} // namespace Engine

// A debug screen on which developers can try out widgets and other parts of the game, one page at a time. Every layout
// in the folder "Gallery" is a page, but not those in its subfolders.
class Gallery : public Component {
public:
    static std::vector<std::string> PageNames();

    // Throws when there is no such page.
    void Show(const std::string& pageName);

protected:
    void OnWake() override;

private:
    void BuildPage();

    Wired<ScrollView> _tabStrip{this, "_tabStrip"};
    Wired<Toggle> _tabTemplate{this, "_tabTemplate"};
    Wired<Node> _pageHolder{this, "_pageHolder"};

    std::map<std::string, Ref<Toggle>> _tabs;
    std::string _pageName;
    Ref<Node> _page;
};
