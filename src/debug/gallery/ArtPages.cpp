#include "assets/caches/TextureCache.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"
#include "features/cards/illust/PremiumCardManager.h"
#include "framework/list/VerticalGridListManager.h"
#include "master/cards/CardMaster.h"
#include "master/characters/CharacterMaster.h"
#include "master/music/MusicMaster.h"
#include "shared/objects/Card.h"
#include "ui/effects/TextureExtensions.h"

namespace {

using Shared::Objects::Card;
using Shared::Objects::CardIconTextureSize;
using Load = std::function<TextureTask()>;

Load FromPath(std::string path)
{
    return [path = std::move(path)] { return TextureCache::Instance().GetOrLoadAsync(path); };
}

// The caption and the pictures of one row of a master table. `inList` and `inDetail` load the pictures for the list and
// for the large view, in the order of the images in the page's layout.
struct Exhibit {
    std::string caption;
    std::vector<Load> inList;
    std::vector<Load> inDetail;
};

class ExhibitView : public Component {
public:
    void Show(const std::string& caption, const std::vector<Load>& loads)
    {
        _captionText->SetText(caption);
        for (std::size_t index = 0; index < loads.size(); ++index)
            ShowTexture(loads[index](), _images.at(index), LoadingLook::Transparent);
    }

private:
    Wired<Label> _captionText{this, "_captionText"};
    WiredList<Image> _images{this, "_images"};
};

// The context of this cell is a function. Pressing the cell calls it with the cell's index in the list.
class ExhibitCell : public ListItemViewBase<Exhibit, std::function<void(int)>> {
public:
    void UpdateData(const Exhibit& exhibit) override { _view->Show(exhibit.caption, exhibit.inList); }

protected:
    void OnWake() override
    {
        _button->OnClick.Add(this, [this] { Context(ID); });
    }

private:
    Wired<ExhibitView> _view{this, "_view"};
    Wired<Button> _button{this, "_button"};
};

class ExhibitList : public VerticalGridListManager<ExhibitCell, Exhibit, std::function<void(int)>> {};

// The base of the gallery pages for artwork. A page loads the artwork in the same way as the game, lists all pieces,
// and shows the piece that was pressed last in a large view.
class ArtPage : public Component {
protected:
    virtual std::vector<Exhibit> Collect() const = 0;

    void OnStart() override
    {
        _exhibits = Collect();
        _list->Initialize([this](int index) { ShowDetail(_exhibits.at(index)); });
        _list->SetList(_exhibits);
        if (!_exhibits.empty())
            ShowDetail(_exhibits.front());
    }

private:
    void ShowDetail(const Exhibit& exhibit) { _detail->Show(exhibit.caption, exhibit.inDetail); }

    Wired<ExhibitList> _list{this, "_list"};
    Wired<ExhibitView> _detail{this, "_detail"};
    std::vector<Exhibit> _exhibits;
};

class CharactersPage : public ArtPage {
    std::vector<Exhibit> Collect() const override
    {
        std::vector<Exhibit> exhibits;
        for (const CharacterMaster* character : CharacterMaster::GetList()) {
            exhibits.push_back({fmt::format("{} {}", character->Id, character->FullName),
                                {FromPath(character->CharacterFaceIconPath())},
                                {FromPath(character->StandUpIllustPath()), SmallFigure(character->Id)}});
        }
        return exhibits;
    }

    // Loads the small figure of a character in the costume of the character's first card. If the character has no card,
    // the costume's id is that of the character followed by 0000.
    static Load SmallFigure(int characterId)
    {
        const CardMaster* card = CardMaster::FirstOrDefault(
            [characterId](const CardMaster* row) { return row->CharacterPrimaryKey == characterId; });
        const int clothId = card ? card->GetClothCardId(false) : characterId * 10'000;
        return [clothId] { return Card::LoadSDImageAsync(Card::SDPose::Good, clothId, false); };
    }
};

class CardsPage : public ArtPage {
    std::vector<Exhibit> Collect() const override
    {
        std::vector<Exhibit> exhibits;
        for (const CardMaster* master : CardMaster::GetList()) {
            if (master->RarityPrimaryKey >= Card::SpecialIllustMinimumRareLevel)
                exhibits.push_back(Moving(*master));
        }
        for (const CardMaster* master : CardMaster::GetList()) {
            if (!master->Rarity()->HasOnlyUpgradedIllust())
                exhibits.push_back(Of(*master, CardIllustType::Normal));
            exhibits.push_back(Of(*master, CardIllustType::LimitBreak));
        }
        return exhibits;
    }

    static Exhibit Of(const CardMaster& master, CardIllustType illustration)
    {
        const auto card = std::make_shared<Card>();
        card->Id = master.Id;
        card->IllustType = illustration;
        return {master.CardName + (illustration == CardIllustType::Normal ? "" : "＋"),
                {[card] { return card->LoadIconImageAsync(CardIconTextureSize::Big); }},
                {[card] { return card->LoadCardImageAsync(); },
                 [card] { return card->LoadIconImageAsync(CardIconTextureSize::Normal); },
                 [card] { return card->LoadTransparentImageAsync(); }}};
    }

    Exhibit Moving(const CardMaster& master) const
    {
        Exhibit exhibit = Of(master, CardIllustType::LimitBreak);
        exhibit.caption = master.CardName + "＋＋";
        exhibit.inDetail.front() = [source = _illustSource, id = master.Id] {
            return source->LoadAsync(*Card::CreatePerfectCard(id, CardIllustType::MaxLimitBreak));
        };
        return exhibit;
    }

    std::shared_ptr<CardIllustSource> _illustSource = std::make_shared<CardIllustSource>();
};

class CoversPage : public ArtPage {
    std::vector<Exhibit> Collect() const override
    {
        std::vector<Exhibit> exhibits;
        const auto add = [&exhibits](const std::string& caption, const std::string& path) {
            exhibits.push_back({caption, {FromPath(path)}, {FromPath(path), FromPath(path)}});
        };
        for (const MusicMaster* song : MusicMaster::GetList())
            add(song->Name, song->JacketPathTermUnchecked());
        add("未公開", MusicMaster::HiddenJacketPath);
        add("已下架", MusicMaster::ExpiredJacketPath);
        return exhibits;
    }
};

REGISTER_COMPONENT(ExhibitView);
REGISTER_COMPONENT(ExhibitCell);
REGISTER_COMPONENT(ExhibitList);
REGISTER_COMPONENT(CharactersPage);
REGISTER_COMPONENT(CardsPage);
REGISTER_COMPONENT(CoversPage);

} // namespace
