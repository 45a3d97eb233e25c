#include "debug/gallery/Gallery.h"

#include "engine/canvas/Rect.h"
#include "engine/layout/Layouts.h"
#include "engine/text/Label.h"
#include "engine/widgets/ScrollView.h"
#include "engine/widgets/Toggle.h"

REGISTER_COMPONENT(Gallery);

namespace {

const std::string PagePrefix = "Gallery/";

} // namespace

std::vector<std::string> Gallery::PageNames()
{
    std::vector<std::string> names;
    for (const std::string& layout : Layouts::Names())
        if (layout.starts_with(PagePrefix) && !layout.substr(PagePrefix.size()).contains('/'))
            names.push_back(layout.substr(PagePrefix.size()));
    std::ranges::sort(names);
    return names;
}

void Gallery::Show(const std::string& pageName)
{
    if (!_tabs.contains(pageName))
        throw std::invalid_argument(
            fmt::format("The gallery has no page '{}', only {}", pageName, fmt::join(PageNames(), ", ")));
    _tabs.at(pageName)->SetSilently(true);
    _tabStrip->Reveal(*_tabs.at(pageName)->GetRect());
    _pageName = pageName;
    BuildPage();
}

void Gallery::OnWake()
{
    for (const std::string& name : PageNames()) {
        const Ref<Toggle> tab = Clone(Ref<Toggle>(_tabTemplate));
        tab->GetNode()->Find<Label>()->SetText(name);
        tab->OnChanged.Add(this, [this, name](bool isOn) {
            if (isOn)
                Show(name);
        });
        _tabs[name] = tab;
    }
    Destroy(_tabTemplate);
    Layouts::OnChanged.Add(this, [this] { BuildPage(); });
}

void Gallery::BuildPage()
{
    Destroy(_page);
    _page = Instantiate(Layouts::Load(PagePrefix + _pageName), _pageHolder);
}
