#include "core/Format.h"
#include "core/Numbers.h"
#include "engine/scene/Operation.h"
#include "engine/text/Label.h"
#include "framework/list/HorizontalGridListManager.h"
#include "framework/list/VerticalGridListManager.h"

#include <numeric>

namespace {

constexpr int ItemCount = 10'000;

// The context that both lists share: the chosen number. The cells with this number are marked.
using Choice = std::shared_ptr<int>;

class NumberedCell : public ListItemViewBase<int, Choice> {
public:
    void UpdateData(const int& number) override
    {
        _numberText->SetText(Format(*_format, number));
        _chosenFrame->SetActive(number == *Context);
    }

private:
    Wired<Label> _numberText{this, "_numberText"};
    Wired<Node> _chosenFrame{this, "_chosenFrame"};
    Setting<std::string> _format{this, "_format", "{0}"};
};

class NumberedRows : public VerticalGridListManager<NumberedCell, int, Choice> {};
class NumberedColumns : public HorizontalGridListManager<NumberedCell, int, Choice> {};

// The gallery page for lists that reuse their cells while they scroll. It has a button for each way of scrolling to an
// item.
class ListsPage : public Component {
protected:
    void OnStart() override
    {
        std::vector<int> numbers(ItemCount);
        std::iota(numbers.begin(), numbers.end(), 1);
        _rows->Initialize(_choice);
        _rows->SetList(numbers);
        _columns->Initialize(_choice);
        _columns->SetList(numbers);
        _report->SetText(Format("{0:#,0} 列，只用 {1} 格", ItemCount,
                                static_cast<int>(_rows->GetNode()->FindAll<NumberedCell>().size())));
    }

private:
    void Choose(int number, ScrollSnapMode mode)
    {
        *_choice = Clamp(number, 1, ItemCount);
        const ScrollSnapOptions options{.Mode = mode, .SnapDuration = 0.3f};
        _rows->UpdateSelection(*_choice - 1, options);
        _columns->UpdateSelection(*_choice - 1, options);
    }

    void Remember()
    {
        _rows->SetContentPosition();
        _columns->SetContentPosition();
    }

    Wired<NumberedRows> _rows{this, "_rows"};
    Wired<NumberedColumns> _columns{this, "_columns"};
    Wired<Label> _report{this, "_report"};
    Operation _next{this, "next", [this] { Choose(*_choice + 3, ScrollSnapMode::ClosestContentsRect); }};
    Operation _top{this, "top", [this] { Choose(99, ScrollSnapMode::TopLeft); }};
    Operation _center{this, "center", [this] { Choose(ItemCount / 2, ScrollSnapMode::Center); }};
    Operation _last{this, "last", [this] { Choose(ItemCount, ScrollSnapMode::ClosestContentsRect); }};
    Operation _remember{this, "remember", [this] { Remember(); }};
    Operation _recall{this, "recall", [this] { Choose(*_choice, ScrollSnapMode::StoredPosition); }};
    Choice _choice = std::make_shared<int>(2);
};

REGISTER_COMPONENT(NumberedCell);
REGISTER_COMPONENT(NumberedRows);
REGISTER_COMPONENT(NumberedColumns);
REGISTER_COMPONENT(ListsPage);

} // namespace
