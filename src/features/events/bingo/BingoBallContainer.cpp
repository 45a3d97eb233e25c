#include "features/events/bingo/BingoBallContainer.h"

#include "engine/layout/CloneShown.h"
#include "engine/text/Label.h"

// A frame, which may hold a ball.
class BingoBallView : public Component {
public:
    // Puts a ball with a covered number into the frame. Returns the clip that uncovers the number.
    Ref<ClipPlayer> RenderHidingNumber(int number)
    {
        _numberText->SetNumber(number);
        _openAnimation->SetActive(true);
        return _openAnimation;
    }

    void OpenImmediately() { _hideImage->SetActive(false); }

private:
    Wired<Node> _hideImage{this, "_hideImage"};
    Wired<Label> _numberText{this, "_numberText"};
    Wired<ClipPlayer> _openAnimation{this, "_openAnimation"};
};

REGISTER_COMPONENT(BingoBallView);
REGISTER_COMPONENT(BingoBallContainer);

void BingoBallContainer::RenderHidingNumbers(const Bytes& numbers)
{
    for (const Ref<BingoBallView>& frame : std::exchange(_frames, {}))
        Destroy(frame->GetNode());
    _openAnimations.clear();

    while (_frames.size() < numbers.size() || std::ssize(_frames) < _leastFrames || _frames.size() % _framesInRow != 0)
        _frames.emplace_back(CloneShown(_ballBase));
    for (std::size_t index = 0; index < numbers.size(); ++index)
        _openAnimations.push_back(_frames[index]->RenderHidingNumber(numbers[index]));
}

void BingoBallContainer::AllOpenImmediately()
{
    for (const Ref<BingoBallView>& frame : _frames)
        frame->OpenImmediately();
}
