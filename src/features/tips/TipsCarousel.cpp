#include "features/tips/TipsCarousel.h"

#include "assets/caches/TextureCache.h"
#include "assets/sound/SoundPlayer.h"
#include "engine/canvas/Rect.h"
#include "engine/graphics/Image.h"
#include "engine/layout/Layouts.h"
#include "engine/widgets/Button.h"
#include "ui/effects/TextureExtensions.h"

#include <algorithm>

REGISTER_COMPONENT(TipsCarousel, TouchArea);

namespace {

constexpr float SlideSeconds = 0.35f;
constexpr float PageGap = 24;
constexpr float ShortestSwipe = 100;

Ref<Node> CopyInto(Ref<Node> original, Ref<Node> parent)
{
    const Ref<Node> copy = Clone(original);
    copy->SetParent(parent);
    copy->SetActive(true);
    return copy;
}

} // namespace

void TipsCarousel::SetData(std::vector<std::string> imagePaths)
{
    for (const Ref<Node>& holder : {Ref<Node>(_pages), Ref<Node>(_dots)})
        for (const Ref<Node>& child : holder->Children())
            Destroy(child);

    for (const std::string& path : imagePaths) {
        const Ref<Node> page = CopyInto(_pageTemplate, _pages);
        page->GetRect()->SetX(-RestingX(page->Index()));
        TextureExtensions::BindAsync(TextureCache::Instance().GetOrLoadAsync(path), page->Find<Image>()).Forget();
        CopyInto(_dotTemplate, _dots);
    }
    _dots->SetActive(imagePaths.size() > 1);
    _slide.Stop();
    _pages->GetRect()->SetX(0);
    _selected.Set(0);
    ShowSelection();
}

void TipsCarousel::OnDrag(const PointerEvent& event)
{
    Rect& pages = *_pages->GetRect();
    const float moved = ToLocal(*GetRect(), event.position).x - ToLocal(*GetRect(), event.position - event.movement).x;
    pages.SetX(std::clamp(pages.Position().x + moved, RestingX(LastPage()), 0.0f));
}

void TipsCarousel::OnEndDrag(const PointerEvent&)
{
    const float pulled = _pages->GetRect()->Position().x - RestingX(_selected.Get());
    TurnBy(pulled < -ShortestSwipe ? 1 : pulled > ShortestSwipe ? -1 : 0);
}

bool TipsCarousel::OnKey(KeyStroke stroke)
{
    if (stroke.key != Key::Left && stroke.key != Key::Right)
        return false;
    TurnBy(stroke.key == Key::Right ? 1 : -1);
    return true;
}

void TipsCarousel::OnWake()
{
    _leftArrow->OnClick.Add(this, [this] { TurnBy(-1); });
    _rightArrow->OnClick.Add(this, [this] { TurnBy(1); });
    _selected.Subscribe(this, [this](int) { ShowSelection(); });
}

int TipsCarousel::LastPage() const
{
    return std::max(_pages->ChildCount() - 1, 0);
}

float TipsCarousel::RestingX(int page) const
{
    return -static_cast<float>(page) * (_pages->GetRect()->Width() + PageGap);
}

void TipsCarousel::TurnBy(int pages)
{
    const int page = std::clamp(_selected.Get() + pages, 0, LastPage());
    if (page != _selected.Get())
        SoundPlayer::SE().Play(OutgameSE::Scroll);
    _slide.Stop();
    _slide = Animate(this, Animated::X(_pages), RestingX(page), SlideSeconds,
                     {.ease = Ease::OutCubic, .timeBase = TimeBase::Real});
    _selected.Set(page);
}

void TipsCarousel::ShowSelection()
{
    _leftArrow->SetActive(_selected.Get() > 0);
    _rightArrow->SetActive(_selected.Get() < LastPage());
    for (const Ref<Node>& dot : _dots->Children())
        dot->Child(0)->SetActive(dot->Index() == _selected.Get());
}
