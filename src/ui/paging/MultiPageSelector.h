#pragma once

#include "assets/sound/SoundExtensions.h"
#include "engine/streams/Subject.h"
#include "engine/widgets/Button.h"
#include "ui/paging/MultiPageSelectorCell.h"

// A row of cells that shows one page of a longer list. The player can select one item of the list, which stays selected
// when the page is turned.
template <class TCell, class TData> class MultiPageSelector : public Component {
public:
    // -1 while no item is selected.
    int CurrentIndex() const { return _currentIndex; }
    const Stream<int>& OnSelectChanged() const { return _onSelectChanged; }

    // The cells do not show the new items until Select() is called or the page is turned.
    void SetData(std::vector<TData> data)
    {
        _data = std::move(data);
        _beginIndex = 0;
        _currentIndex = -1;
    }

    void Select(int index)
    {
        if (index < 0 || index >= std::ssize(_data) || index == _currentIndex)
            return;
        _currentIndex = index;
        _beginIndex = index / PageSize() * PageSize();
        UpdateCells();
        _onSelectChanged.Emit(index);
    }

    virtual void UpdateCells()
    {
        ShowArrow(*_leftArrow, _beginIndex > 0);
        ShowArrow(*_rightArrow, _beginIndex + PageSize() < std::ssize(_data));
        for (int place = 0; place < PageSize(); ++place) {
            const int index = _beginIndex + place;
            _cells[place]->SetActive(index < std::ssize(_data));
            if (index < std::ssize(_data))
                _cells[place]->UpdateContent(_data[index], index == _currentIndex);
        }
    }

protected:
    void OnWake() final
    {
        for (int place = 0; place < PageSize(); ++place)
            WithClickSound(_cells[place]->OnClick()).Add(this, [this, place] { Select(_beginIndex + place); });
        WithClickSound(_leftArrow->OnClick).Add(this, [this] { TurnPages(-1); });
        WithClickSound(_rightArrow->OnClick).Add(this, [this] { TurnPages(1); });
    }

    const std::vector<TData>& Data() const { return _data; }
    int BeginIndex() const { return _beginIndex; }
    int PageSize() const { return _cells.Count(); }

private:
    static Event<>& WithClickSound(Event<>& click) { return SoundExtensions::AddSE(click, OutgameSE::Select); }

    void TurnPages(int pages)
    {
        const int begin = _beginIndex + pages * PageSize();
        // Ignores an arrow that leads to no other page. The player can press such an arrow between SetData() and
        // UpdateCells(), because only UpdateCells() updates the arrows.
        if (begin >= 0 && begin < std::ssize(_data))
            _beginIndex = begin;
        UpdateCells();
    }

    void ShowArrow(Button& arrow, bool leadsSomewhere)
    {
        _hideArrowIfNotClickable ? arrow.SetActive(leadsSomewhere) : arrow.SetInteractable(leadsSomewhere);
    }

    WiredList<TCell> _cells{this, "_cells"};
    Wired<Button> _leftArrow{this, "_leftArrow"};
    Wired<Button> _rightArrow{this, "_rightArrow"};
    Setting<bool> _hideArrowIfNotClickable{this, "_hideArrowIfNotClickable"};
    std::vector<TData> _data;
    int _beginIndex = 0;
    int _currentIndex = -1;
    Subject<int> _onSelectChanged;
};
