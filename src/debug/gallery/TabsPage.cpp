#include "debug/gallery/ReportingPage.h"
#include "engine/canvas/Rect.h"
#include "ui/tabs/ScrollToggleExtensions.h"
#include "ui/tabs/Tab.h"
#include "ui/tabs/ToggleExtensions.h"

namespace {

class TabsPage : public ReportingPage {
    void OnStart() override
    {
        ToggleExtensions::SetTabContent(_hours->Create({"傍晚", "午夜", "凌晨", "清晨"}), _contents);

        const auto lists = _lists->Create({"下樓", "上樓"});
        ScrollToggleExtensions::Bind(lists, _scrollView->Content(), _scrollView);
        ToggleExtensions::OnSelectChanged(lists).Skip(1).Subscribe(
            this, [this](int index) { Report(fmt::format("list: {}", index)); });

        const auto ways = ToggleExtensions::Clone(_way, {"走路", "電車", "早班船"}, 1);
        ToggleExtensions::OnSelectChanged(ways).Skip(1).Subscribe(
            this, [this](int index) { Report(fmt::format("way: {}", index)); });
    }

    Wired<Tab> _hours{this, "_hours"};
    Wired<Node[]> _contents{this, "_contents"};
    Wired<Tab> _lists{this, "_lists"};
    Wired<ScrollView> _scrollView{this, "_scrollView"};
    Wired<Toggle> _way{this, "_way"};
};

} // namespace

REGISTER_COMPONENT(TabsPage, ReportingPage);
