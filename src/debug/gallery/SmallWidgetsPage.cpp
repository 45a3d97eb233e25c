#include "debug/gallery/ReportingPage.h"
#include "engine/scene/Operation.h"
#include "master/items/StockMaster.h"
#include "ui/gestures/DragAndDropHelper.h"
#include "ui/items/ItemImageButton.h"
#include "ui/numbers/NumberAnimationView.h"
#include "ui/pools/RingBuffer.h"
#include "ui/text/LoopText.h"
#include "ui/text/kinetic/KineticTypoPlayer.h"

namespace {

// The gallery page for small widgets, such as numbers made of pictures, animated letters, and drag and drop.
class SmallWidgetsPage : public ReportingPage {
    void OnStart() override
    {
        _pops.emplace(_pop, 3, nullptr, true);
        _score->SetValue(_points);

        _marquee->SetText("水退下去的時候，整條街都亮了起來，而你是最後一個知道的人");
        _marquee->Play();

        _itemButton->AddImage(StockMaster::GetList().at(0));
        _itemButton->AddImage(StockMaster::GetList().at(2));
        _itemButton->SetText("使用道具");
        _itemButton->SetDisableText("已經用完了");
        _itemButton->GetButton()->OnClick.Add(this, [this] { _itemButton->SetInteractable(false); });

        DragAndDropHelper::Configure<Image>(
            _slots, _carried->GetNode(),
            [this](Ref<Image> slot) {
                _carried->SetPicture(slot->GetPicture());
                return slot != _slots.back();
            },
            [this](Ref<Image> dragged, Ref<Image> target) {
                dragged->SetPicture(target->GetPicture());
                target->SetPicture(_carried->GetPicture());
                Report(fmt::format("{} onto {}", dragged->GetNode()->Name(), target->GetNode()->Name()));
                return Task<>();
            });
    }

    void AddPoints()
    {
        constexpr int points = 617;
        _score->SetValue(_points += points);
        const Ref<NumberAnimationView> pop = _pops->Get();
        pop->SetActive(true);
        pop->SetValue(points);
        pop->Play();
    }

    Wired<NumberTextureView> _score{this, "_score"};
    Wired<NumberAnimationView> _pop{this, "_pop"};
    Wired<LoopText> _marquee{this, "_marquee"};
    Wired<ItemImageButton> _itemButton{this, "_itemButton"};
    Wired<Image[]> _slots{this, "_slots"};
    Wired<Image> _carried{this, "_carried"};
    Operation _addPoints{this, "addPoints", [this] { AddPoints(); }};
    std::optional<RingBuffer<NumberAnimationView>> _pops;
    int _points = 0;
};

} // namespace

REGISTER_COMPONENT(SmallWidgetsPage, ReportingPage);
