#include "debug/gallery/ReportingPage.h"
#include "engine/graphics/world/Camera.h"
#include "engine/input/Input.h"
#include "engine/layout/Clone.h"
#include "engine/scene/Operation.h"
#include "engine/widgets/Slider.h"
#include "live/input/SliderView.h"
#include "master/music/MusicMaster.h"
#include "master/system/HelpMaster.h"
#include "ui/lists/CommonExpandableListCell.h"
#include "ui/lists/ImageListView.h"
#include "ui/popup/RankupPopupBase.h"
#include "ui/views/BgTextLayout.h"
#include "ui/views/DiffObjectContainer.h"

namespace {

using Shared::Objects::Information;

class GalleryArticleRow : public CommonExpandableListCell<Information> {};

// The gallery page for rows that unfold, a strip of pictures, the rank-up popup and some small views.
class ViewsPage : public ReportingPage {
    void OnStart() override
    {
        ShowArticles();
        ShowJackets();
        ShowSteps();
        _words->Layout();

        const auto target = std::make_shared<RenderTexture>(1120, 400);
        _camera->SetTarget(target);
        _stage->SetTexture(target);
        // The stage shows the slider of a live. Dragging the fader below the stage moves this slider, like a finger
        // that holds it.
        constexpr int LastLane = LiveConfig::LaneCount - 1;
        _fader->OnChanged.Add(this, [this] { _input->HoldSliderAt(_fader->Fraction() * LastLane); });
    }

    void Update() override
    {
        if (Pointer::Released())
            _input->ReleaseSlider();
    }

    void ShowArticles()
    {
        for (std::size_t index = 0; index < _articles.size(); ++index) {
            const HelpMaster* help = HelpMaster::GetList().at(index);
            Information article;
            article.Title = help->GetTitle();
            article.Content = help->GetContent();
            article.ContentImageUrl = index == 0 ? "stamp/stamp_00001.png" : "";
            _articles[index]->UpdateData(article);
        }
    }

    void ShowJackets()
    {
        std::vector<std::string> paths;
        for (const MusicMaster* music : MusicMaster::GetList())
            paths.push_back(music->JacketPath(/*forceShow*/ false));
        _jackets->Initialize();
        _jackets->SetList(std::move(paths));
    }

    void ShowSteps()
    {
        for (std::size_t index = 0; index < _steps.size(); ++index)
            _steps[index]->Render(static_cast<int>(index) - _presentStep);
    }

    Task<> RankUpAsync()
    {
        const auto popup = co_await Orvel::Popup::PopupCreator::CreateAsync<RankupPopupBase>();
        co_await popup->ShowAsync(/*beforeRank*/ 9, /*afterRank*/ 10);
        _presentStep = (_presentStep + 1) % static_cast<int>(_steps.size());
        ShowSteps();
        Report("rank-up closed");
    }

    Wired<GalleryArticleRow[]> _articles{this, "_articles"};
    Wired<ImageListView> _jackets{this, "_jackets"};
    Wired<DiffObjectContainer[]> _steps{this, "_steps"};
    Wired<BgTextLayout> _words{this, "_words"};
    Wired<Slider> _fader{this, "_fader"};
    Wired<InputManager> _input{this, "_input"};
    Wired<Camera> _camera{this, "_camera"};
    Wired<TextureImage> _stage{this, "_stage"};
    Operation _rankUp{this, "rankUp", [this] { RankUpAsync().Forget(); }};
    int _presentStep = 1;
};

} // namespace

REGISTER_COMPONENT(GalleryArticleRow, ExpandableRow);
REGISTER_COMPONENT(ViewsPage, ReportingPage);
