#include "ui/tabs/Tab.h"

#include "engine/layout/Clone.h"
#include "shared/helpers/CommonTexts.h"
#include "ui/tabs/ToggleExtensions.h"

REGISTER_COMPONENT(Tab);

std::vector<Ref<Toggle>> Tab::Create(const std::vector<std::string>& texts)
{
    _left->SetActive(!texts.empty());
    _middle->SetActive(texts.size() > 2);
    _right->SetActive(texts.size() > 1);

    std::vector<Ref<Toggle>> toggles;
    for (const std::string& text : texts)
        toggles.push_back(ItemFor(toggles.size(), texts.size())->SetData(text));
    ToggleExtensions::ResetToggles(toggles);
    return toggles;
}

std::vector<Ref<Toggle>> Tab::Create(const std::vector<CommonTextType>& texts)
{
    std::vector<std::string> wordings;
    for (const CommonTextType text : texts)
        wordings.push_back(GetText(text));
    return Create(wordings);
}

Ref<TabItem> Tab::ItemFor(std::size_t index, std::size_t count)
{
    if (index == 0)
        return _left;
    if (index + 1 == count)
        return _right;
    return index == 1 ? Ref<TabItem>(_middle) : Clone<TabItem>(_middle);
}
