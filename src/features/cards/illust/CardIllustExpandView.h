#pragma once

#include "engine/canvas/AspectFitter.h"
#include "engine/graphics/TextureImage.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/ScrollView.h"
#include "shared/objects/Card.h"

// Lets an illustration grow out of its place: first until all of it is on the screen, then until it fills the screen
// and can be scrolled. The next press brings it back.
class CardIllustExpandView : public Component {
public:
    enum class State { Small, Fit, Expand };

    // The present state, then each new one.
    const Stream<State>& OnStateChanged() const { return _state; }

    // Where the illustration comes from and returns to.
    void SetSmallImage(Ref<TextureImage> image) { _smallImage = image; }
    // Does nothing while the small image has no picture. With a card, the full screen shows its head.
    void Expand(const Shared::Objects::Card* card);
    void Animate();

protected:
    void OnWake() override;

private:
    Ref<TextureImage> ImageOf(State state) const;
    Task<> FlyToAsync(State next);

    Wired<Graphic> _background{this, "_background"};
    Setting<std::vector<Color>> _backgroundColors{this, "_backgroundColors"}; // by state
    Wired<TextureImage> _fitImage{this, "_fitImage"};
    Wired<TextureImage> _expandImage{this, "_expandImage"};
    Wired<AspectFitter[]> _fitters{this, "_fitters"};
    Wired<TextureImage> _animateIllust{this, "_animateIllust"};
    Wired<Button> _expandButton{this, "_expandButton"};
    Wired<Button> _shrinkButton{this, "_shrinkButton"};
    Wired<ScrollView> _expandIllustScrollRect{this, "_expandIllustScrollRect"};
    Ref<TextureImage> _smallImage;
    Property<State> _state;
};
