#pragma once

#include "engine/widgets/Button.h"
#include "ui/lists/CommonExpandableListCell.h"
#include "ui/lists/ExpandableVerticalListManager.h"

// A question, which unfolds to its answer.
class FAQListCell : public CommonExpandableListCell<Shared::Objects::FAQ> {
public:
    void UpdateData(const Shared::Objects::FAQ& question) override;

protected:
    Task<> SetExpandDataAsync() override;

private:
    Wired<Label> _id{this, "_id"};
    Wired<Label> _updateDate{this, "_updateDate"};
    Wired<Label> _category{this, "_category"};
    Wired<Label> _questionTitle{this, "_questionTitle"};
    Wired<Label> _question{this, "_question"};
    Wired<Label> _answerTitle{this, "_answerTitle"};
    Wired<Button> _contactButton{this, "_contactButton"};
};

// A list of questions. Tells the server which of them the player opens, but each only once per run of the program.
class FAQListManager : public ExpandableVerticalListManager<FAQListCell, Shared::Objects::FAQ> {
public:
    void SetList(const std::vector<Shared::Objects::FAQ>& questions) override;
};
