#pragma once

#include "framework/popup/elements/BaseElement.h"
#include "shared/objects/Card.h"

class CardIcon;

class LimitBreakIcon : public Component {
public:
    void SetIcon(std::shared_ptr<Shared::Objects::Card> card);

private:
    Wired<CardIcon> _beforeIcon{this, "_beforeIcon"};
    Wired<CardIcon> _afterIcon{this, "_afterIcon"};
};

class LimitBreakiconElement : public Orvel::Popup::BaseElement {
public:
    Ref<LimitBreakIcon> Icon() const { return _limitBreakIcon; }

private:
    Wired<LimitBreakIcon> _limitBreakIcon{this, "_limitBreakIcon"};
};
