#pragma once

#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Rect.h"
#include "engine/tasks/Combinators.h"
#include "ui/pools/ReusableList.h"

// A banner that slides in from the right, waits until WaitStandbyAnimationAsync() has ended, and slides out again.
class HorizontalSlidingCell : public Component {
public:
    // The banner also slides out when WaitStandbyAnimationAsync() fails or is cancelled.
    Task<> AnimateAsync(float fadeInDelaySecond, CancelToken token);

protected:
    virtual Task<> WaitStandbyAnimationAsync(CancelToken token) = 0;

private:
    Wired<Rect> _baseRect{this, "_baseRect"};
    Wired<CanvasGroup> _canvasGroup{this, "_canvasGroup"};
};

// Shows a banner for each item. Each banner starts a little later than the previous one. TCell is derived from
// HorizontalSlidingCell, and also has `Initialize(const TData&)`.
template <class TCell, class TData> class HorizontalSlidingView : public ReusableList<TCell> {
public:
    static constexpr float SecondsBetweenCells = 0.3f;

    // The task ends when the last banner has left the screen again.
    Task<> ShowAsync(std::vector<TData> items, CancelToken token = {})
    {
        this->Clear();
        std::vector<Task<>> animations;
        for (const TData& item : items) {
            const Ref<TCell> cell = this->GetCell();
            cell->GetNode()->SetActive(true);
            cell->Initialize(item);
            animations.push_back(
                cell->AnimateAsync(SecondsBetweenCells * static_cast<float>(animations.size()), token));
        }
        return WhenAll(std::move(animations));
    }
};
