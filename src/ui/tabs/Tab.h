#pragma once

#include "shared/helpers/CommonTextType.h"
#include "shared/helpers/EnumHelper.h"
#include "ui/tabs/TabItem.h"

// A bar of tabs, which are created from a list of texts. The first and the last tab look different from the others.
class Tab : public Component {
public:
    // Call it only once. Returns a toggle for each text. The first toggle is on.
    std::vector<Ref<Toggle>> Create(const std::vector<std::string>& texts);
    std::vector<Ref<Toggle>> Create(std::initializer_list<std::string> texts) { return Create(std::vector(texts)); }
    std::vector<Ref<Toggle>> Create(const std::vector<CommonTextType>& texts);

    template <DescribedEnum Enumeration> std::vector<Ref<Toggle>> Create()
    {
        std::vector<std::string> texts;
        for (const Enumeration member : Orvel::Helpers::EnumHelper::GetValues<Enumeration>())
            texts.push_back(EnumText(member));
        return Create(texts);
    }

private:
    Ref<TabItem> ItemFor(std::size_t index, std::size_t count);

    Wired<TabItem> _left{this, "_left"};
    Wired<TabItem> _middle{this, "_middle"};
    Wired<TabItem> _right{this, "_right"};
};
