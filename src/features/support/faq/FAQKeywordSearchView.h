#pragma once

#include "shared/objects/Information.h"

class FAQListManager;
class InputField;

// Searches the titles of the questions while the player types.
class FAQKeywordSearchView : public Component {
public:
    void Initialize(std::vector<Shared::Objects::FAQ> questions);

private:
    void Search(const std::string& text);

    Wired<InputField> _keywordInput{this, "_keywordInput"};
    Wired<FAQListManager> _listManager{this, "_listManager"};
    Wired<Node> _emptyMessage{this, "_emptyMessage"};
    std::vector<Shared::Objects::FAQ> _questions;
};
