#include "features/support/ArticleBrowser.h"

#include "assets/sound/SoundPlayer.h"
#include "core/OrderedSet.h"
#include "engine/layout/Clone.h"
#include "ui/tabs/Tab.h"
#include "ui/tabs/ToggleExtensions.h"

REGISTER_COMPONENT(ArticleBrowser);

void ArticleBrowser::Show(std::vector<Article> articles)
{
    _articles = std::move(articles);
    if (_articles.empty())
        return;

    OrderedSet<std::string> distinct;
    for (const Article& article : _articles)
        distinct.insert(article.Section);
    const std::vector<std::string> sections(distinct.begin(), distinct.end());

    GetNode()->SetActive(true);
    ToggleExtensions::OnSelectChanged(_tab->Create(sections)).Subscribe(this, [this, sections](int index) {
        ShowSection(sections[index]);
    });
}

void ArticleBrowser::ShowSection(const std::string& section)
{
    for (const Ref<Toggle>& row : std::exchange(_rows, {}))
        Destroy(row);

    for (const Article& article : _articles) {
        if (article.Section != section)
            continue;
        const Ref<Toggle> row = _rows.emplace_back(Clone(_rowTemplate));
        row->GetNode()->Find<Label>(WithInactive)->SetText(article.Title);
        row->SetSilently(_rows.size() == 1);
        row->GetNode()->SetActive(true);
        if (_rows.size() == 1)
            ShowArticle(article);
        row->OnChanged.Add(this, [this, &article](bool isOn) {
            if (!isOn)
                return;
            SoundPlayer::SE().Play(OutgameSE::Select);
            ShowArticle(article);
            if (article.OnOpened)
                article.OnOpened();
        });
    }
    _titleList->SetVerticalPosition(1);
}

void ArticleBrowser::ShowArticle(const Article& article)
{
    _titleText->SetText(article.Title);
    _contentText->SetText(article.Content);
    _page->StopMovement();
    _page->SetVerticalPosition(1);
}
