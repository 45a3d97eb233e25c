#include "features/cards/testing/CardScreenTest.h"

#include "ui/cards/CardIcon.h"

Ref<CardIcon> CardScreenTest::Listed(int cardId)
{
    for (const Ref<CardIcon>& icon : Named("cards")->FindAll<CardIcon>())
        if (icon->Card()->Id == cardId)
            return icon;
    return nullptr;
}

void CardScreenTest::TapListed(int cardId)
{
    Settle();
    Tap(Listed(cardId));
}

void CardScreenTest::TapNamed(std::string_view name)
{
    Settle();
    Tap(Named(name));
}

bool CardScreenTest::IsEnabled(std::string_view text)
{
    return Labelled(text)->FindAbove<Button>()->Interactable();
}
