#include "features/quests/QuestMapBlockListView.h"

#include "assets/sound/SoundPlayer.h"
#include "engine/app/Screen.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/motion/Paths.h"
#include "engine/motion/Sequence.h"
#include "engine/tasks/Combinators.h"
#include "engine/widgets/ScrollView.h"
#include "features/cards/illust/SDCharacter.h"
#include "features/navigator/FavoriteCardSaveData.h"
#include "master/cards/CardMaster.h"
#include "shared/helpers/Collections.h"

REGISTER_COMPONENT(QuestMapBlockListView);

using SDPose = SDCharacter::SDPose;

namespace {

constexpr float jumpHeight = 120;

} // namespace

Task<> QuestMapBlockListView::InitializeAsync(std::shared_ptr<QuestMapModel> context)
{
    Initialize(std::move(context));
    Screen::OnChanged.Add(this, [this] {
        SetList(_dataList);
        ScrollTo(_context->SelectedIndex, 0);
    });
    OnSelected().Subscribe(this, [this](const QuestBlockData& block) { TapBlock(block); });

    const auto candidates = FavoriteCardSaveData::Load().GetCandidateCards();
    const auto& [card, usesUserCloth] = candidates[Random::Shared().Int(0, static_cast<int>(candidates.size()))];
    return _mapCharacter->LoadAsync(card->Master()->GetClothCardId(usesUserCloth), SDPose::Normal);
}

void QuestMapBlockListView::SetList(std::vector<QuestBlockData> blocks, float contentPosition)
{
    // ScrollTo() can centre an item only if there is more than half a view of space before the item. So the padding
    // before the first block is a little wider than half the view.
    _padding->x = GetRect()->Width() / 2 + 1;
    SelectableHorizontalGridListManager::SetList(std::move(blocks), contentPosition);
    PutWalkerOn(_context->SelectedIndex);
}

void QuestMapBlockListView::ScrollTo(int index, float duration)
{
    if (index >= 0 && index < std::ssize(_dataList))
        ScrollTo(index, ScrollSnapOptions{.Mode = ScrollSnapMode::Center, .SnapDuration = duration});
}

void QuestMapBlockListView::OnScroll()
{
    SelectableHorizontalGridListManager::OnScroll();
    const float fromStart = ScrollRect()->Viewport()->Width() / 2 - GetContentPosition() - _padding->x;
    _onScrollView.Emit((fromStart - _itemSize.x / 2) / _itemAndSpacingSize.x);
}

void QuestMapBlockListView::TapBlock(const QuestBlockData& block)
{
    if (block.Status == QuestBlockUnlockStatus::Locked)
        return;
    const auto tapped = std::ranges::find(_dataList, block.Master, &QuestBlockData::Master);
    const int index = static_cast<int>(tapped - _dataList.begin());
    _context->SelectBlock(index);
    MoveWalkerAsync(index).Forget();
    UpdateViews();
}

Vector3 QuestMapBlockListView::PlaceOn(int index) const
{
    return {GetListItemPosition(index).x + _itemSize.x / 2, DefaultCharacterYaxis, 0};
}

void QuestMapBlockListView::PutWalkerOn(int index)
{
    _animationCanceller.Cancel();
    _lastIndex = index;
    _mapCharacterRect->SetPosition(PlaceOn(std::max(0, index)).XY());
    _mapCharacterRect->GetNode()->MoveLast();
}

bool QuestMapBlockListView::IsVisibleCharacter() const
{
    const float left = _mapCharacterRect->Position().x + GetContentPosition();
    return left < ScrollRect()->Viewport()->Width() && left + _mapCharacterRect->Width() > 0;
}

// Moves the walker to another block. If the walker is scrolled out of view, it does not jump along the blocks, but
// drops onto the new block from above.
Task<> QuestMapBlockListView::MoveWalkerAsync(int index, float duration)
{
    if (_lastIndex == index)
        co_return;
    // Taking a new token cancels a jump that is still running, and puts the walker at the end of that jump.
    const CancelToken token = _animationCanceller.Token();
    const int hops = std::abs(std::exchange(_lastIndex, index) - index);
    const Vector3 target = PlaceOn(index);
    const auto position = Animated::LocalPosition(_mapCharacterRect);
    const Vector3 offset = position.get() - Vector3(_mapCharacterRect->Position(), 0);

    Sequence way;
    if (IsVisibleCharacter()) {
        const float seconds = duration > 0 ? duration : 0.5f - 1 / static_cast<float>(hops + 2);
        way.Append(Jump(position, target + offset, jumpHeight, hops, seconds));
    } else {
        _mapCharacterRect->SetPosition(target.XY() + Vector2{0, jumpHeight});
        way.Append(Animated::Y(_mapCharacterRect), target.y, 0.3f, {.ease = Ease::InCubic});
    }
    _mapCharacter->ChangePose(SDPose::Good);
    co_await way.Play(this, {.onDone = [this] { _mapCharacter->ChangePose(SDPose::Normal); },
                             .token = token,
                             .onCancel = OnCancel::Complete});
}

Task<> QuestMapBlockListView::PlayProceedAsync(int index)
{
    constexpr float Seconds = 0.3f;
    SoundPlayer::SE().Play(OutgameSE::Select);
    co_await MoveWalkerAsync(index, Seconds);
    _context->SelectBlock(index);
    UpdateViews();
}

Task<> QuestMapBlockListView::PlayRewardAnimationAsync()
{
    const auto position = Animated::LocalPosition(_mapCharacterRect);
    const auto spin = [this] { _mapCharacter->PlaySpin(); };
    const auto sound = [](OutgameSE se) { return [se] { SoundPlayer::SE().Play(se); }; };
    _mapCharacter->ChangePose(SDPose::Good);
    std::vector<Task<>> parts;
    parts.push_back(Sequence()
                        .Append(Jump(position, position.get(), jumpHeight, 1, 1))
                        .Join(Animated::Alpha(_mapCharacterShadow), 0, 0.2f)
                        .Insert(0.8f, Animated::Alpha(_mapCharacterShadow), 1, 0.2f)
                        .CallAt(0, spin)
                        .CallAt(0.5f, spin)
                        .CallAt(0.2f, sound(OutgameSE::HomeEXPAppear))
                        .CallAt(0.8f, sound(OutgameSE::HomeEXPGet))
                        .Play(this, {.onDone = [this] { _mapCharacter->PlayIdle(); },
                                     .token = _animationCanceller.Token(),
                                     .onCancel = OnCancel::Complete}));
    // There is no cell to animate while the selected block is scrolled out of view.
    for (const Ref<QuestMapBlock>& block : _listItemViewList) {
        if (block->GetNode()->IsActive() && block->ID == _context->SelectedIndex) {
            parts.push_back(block->PlayRewardAnimationAsync());
            break;
        }
    }
    return WhenAll(std::move(parts));
}
