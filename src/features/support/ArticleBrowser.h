#pragma once

#include "engine/text/Label.h"
#include "engine/widgets/ScrollView.h"
#include "engine/widgets/Toggle.h"

class Tab;

// Articles to read: their sections as tabs, the titles of one section as a list, and one of them beside it.
class ArticleBrowser : public Component {
public:
    struct Article {
        std::string Section;
        std::string Title;
        std::string Content;
        std::function<void()> OnOpened; // when the player chooses it; may be empty
    };

    // Call it once. The sections stand in the order of their first articles.
    void Show(std::vector<Article> articles);

private:
    void ShowSection(const std::string& section);
    void ShowArticle(const Article& article);

    Wired<Tab> _tab{this, "_tab"};
    Wired<ScrollView> _titleList{this, "_titleList"};
    Wired<Toggle> _rowTemplate{this, "_rowTemplate"};
    Wired<ScrollView> _page{this, "_page"};
    Wired<Label> _titleText{this, "_titleText"};
    Wired<Label> _contentText{this, "_contentText"};
    std::vector<Article> _articles;
    std::vector<Ref<Toggle>> _rows;
};
