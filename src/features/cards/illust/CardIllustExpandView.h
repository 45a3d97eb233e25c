#pragma once

#include "engine/canvas/AspectFitter.h"
#include "engine/graphics/TextureImage.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/ScrollView.h"
#include "shared/objects/Card.h"

// Enlarges an illustration. Each tap leads to the next state: Fit shows the whole illustration on the screen, Expand
// fills the screen with a part of it that can be scrolled, and Small returns it to its place.
class CardIllustExpandView : public Component {
public:
    enum class State { Small, Fit, Expand };

    // Delivers the current state on subscription, then each new one.
    const Stream<State>& OnStateChanged() const { return _state; }

    // Sets the image from which the illustration grows, and to which it returns.
    void SetSmallImage(Ref<TextureImage> image) { _smallImage = image; }
    // Does nothing while the small image has no texture. With a `card`, the enlarged illustration is placed so that the
    // character's head is visible.
    void Expand(const Shared::Objects::Card* card);
    void Animate();

protected:
    void OnWake() override;

private:
    Ref<TextureImage> ImageOf(State state) const;
    Task<> FlyToAsync(State next);

    Wired<Graphic> _background{this, "_background"};
    Setting<std::vector<Color>> _backgroundColors{this, "_backgroundColors"}; // indexed by State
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
