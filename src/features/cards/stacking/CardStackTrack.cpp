#include "features/cards/stacking/CardStackTrack.h"

#include "engine/canvas/Rect.h"
#include "engine/motion/Paths.h"
#include "engine/motion/Tween.h"
#include "features/cards/illust/SDCharacter.h"
#include "master/cards/CardMaster.h"
#include "ui/views/DiffObjectContainer.h"

REGISTER_COMPONENT(CardStackTrack);

using Shared::Objects::Card;

Task<> CardStackTrack::ShowAsync(const Card& card)
{
    for (int step = 0; step < _cells.Count(); ++step)
        _cells[step]->SetActive(step <= card.Master()->MaxStackCount());
    MarkSteps(card.StackCount);
    _character->GetRect()->SetLocalPosition(StandingPlace(card.StackCount));
    return _character->LoadAsync(card.Master()->GetClothCardId(false), Card::SDPose::Normal);
}

Task<> CardStackTrack::JumpToAsync(int stackCount)
{
    constexpr float Height = 120;
    MarkSteps(stackCount);
    _character->ChangePose(Card::SDPose::Good);
    co_await Animate(this, Jump(Animated::LocalPosition(_character), StandingPlace(stackCount), Height, 1, 0.5f));
    _character->ChangePose(Card::SDPose::Normal);
}

void CardStackTrack::MarkSteps(int stackCount)
{
    for (int step = 0; step < _cells.Count(); ++step)
        _cells[step]->Render(step - stackCount);
}

Vector3 CardStackTrack::StandingPlace(int stackCount) const
{
    Vector3 place = _character->GetRect()->LocalPosition();
    place.x = _cells[std::min(stackCount, _cells.Count() - 1)]->GetRect()->LocalPosition().x;
    return place;
}
