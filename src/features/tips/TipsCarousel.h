#pragma once

#include "engine/input/PointerEvent.h"
#include "engine/input/TouchArea.h"
#include "engine/motion/Tween.h"
#include "engine/streams/Property.h"
#include "engine/widgets/KeyHandler.h"

#include <string>
#include <vector>

namespace Engine {
class Button;
}

// Pictures side by side, of which one shows. Arrows, keys and swipes turn the pages; dots tell which it is.
class TipsCarousel : public TouchArea, public IDragHandler, public IKeyHandler {
public:
    // Begins at the first page.
    void SetData(std::vector<std::string> imagePaths);
    // The present page, then every change.
    const Stream<int>& OnSelectedChanged() const { return _selected; }

    void OnBeginDrag(const PointerEvent&) override { _slide.Stop(); }
    void OnDrag(const PointerEvent& event) override;
    void OnEndDrag(const PointerEvent& event) override;
    bool OnKey(KeyStroke stroke) override;

protected:
    void OnWake() override;

private:
    int LastPage() const;
    float RestingX(int page) const;
    void TurnBy(int pages);
    void ShowSelection();

    Wired<Node> _pages{this, "_pages"};
    Wired<Node> _dots{this, "_dots"};
    Wired<Node> _pageTemplate{this, "_pageTemplate"};
    Wired<Node> _dotTemplate{this, "_dotTemplate"};
    Wired<Button> _leftArrow{this, "_leftArrow"};
    Wired<Button> _rightArrow{this, "_rightArrow"};
    Property<int> _selected;
    Tween _slide;
};
