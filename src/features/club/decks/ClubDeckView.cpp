#include "features/club/decks/ClubDeckView.h"

#include "assets/loaders/FileAssetLoader.h"
#include "core/Places.h"
#include "engine/net/Url.h"
#include "features/club/customize/ClubDecks.h"
#include "net/UnlessRefused.h"
#include "shared/Player.h"
#include "shared/helpers/CommonTexts.h"
#include "ui/input/InputField.h"

using Orvel::AssetManagement::FileAssetLoader;
using Shared::Objects::ClubDeck;

REGISTER_COMPONENT(ClubDeckView);

static Task<bool> RenameAsync(int deckId, std::string name)
{
    ClubDeck deck = Player::Data->ClubDecks.at(deckId);
    deck.Name = std::move(name);
    return UnlessRefused(ClubDecks::SaveAsync(std::move(deck)));
}

void ClubDeckView::SetData(const ClubDeck& deck)
{
    const bool isOnStage = deck.DeckId == Player::Data->ClubVisualDeckId;
    ShowThumbnailAsync(deck.ThumbnailFilePath()).Forget();
    _name->Edit([id = deck.DeckId] { return Player::Data->ClubDecks.at(id).Name; },
                std::bind_front(RenameAsync, deck.DeckId));
    _setEffectDeckButtonCover->SetActive(deck.DeckId == Player::Data->ClubEffectDeckId);
    _setVisualDeckButton->SetInteractable(!isOnStage);
    _setVisualDeckButtonText->SetText(GetText(isOnStage ? CommonTextType::UnderSet : CommonTextType::Set));
}

// Shows the deck's picture. If the deck was never edited on this device, there is no such picture, and the default
// picture stays.
Task<> ClubDeckView::ShowThumbnailAsync(std::string path)
{
    const auto loader = std::make_shared<FileAssetLoader>(FileUrl(Places::Persistent()) + "/");
    const std::shared_ptr<Texture> picture = co_await loader->LoadAsync<Texture>(std::move(path));
    if (!picture)
        co_return;
    _thumbnail->SetTexture(picture);
    _thumbnail->SetActive(true);
    _defaultThumbnail->SetActive(false);
}
