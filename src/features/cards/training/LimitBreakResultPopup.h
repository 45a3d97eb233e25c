#pragma once

#include "engine/text/Label.h"
#include "framework/appbase/QZVPopupContentBase.h"
#include "framework/popup/PopupAnswer.h"
#include "shared/objects/Card.h"

class CardIcon;
class CardParameterView;

class LimitBreakResultPopup : public QZVPopupContentBase {
public:
    using QZVPopupContentBase::ShowAsync;

    // Returns true when the player wants to train the card now.
    Task<bool> ShowAsync(Shared::Objects::Card cardBefore, Shared::Objects::Card cardAfter);

private:
    Task<> OpenAsync(Shared::Objects::Card cardBefore, Shared::Objects::Card cardAfter);

    Wired<CardIcon> _cardIcon{this, "_cardIcon"};
    Wired<Label> _message{this, "_message"};
    Wired<Label> _beforeMaxLevel{this, "_beforeMaxLevel"};
    Wired<Label> _afterMaxLevel{this, "_afterMaxLevel"};
    Wired<CardParameterView> _paramView{this, "_paramView"};
    PopupAnswer<bool> _answer{this};
};
