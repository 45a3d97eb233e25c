#pragma once

#include "engine/layout/CloneShown.h"
#include "engine/streams/Subject.h"
#include "ui/lists/FavoriteGridCell.h"

// Shows a few models, each in its own cell. One of them can be selected, and some can be marked as being in use. The
// cells are clones of `_cellBase`, which must be an inactive child of this component's node. The clones become children
// of the same node, which must arrange them. Models are compared by their address.
template <class TCell, class TModel> class FavoriteGridView : public Component {
public:
    const Stream<TModel>& OnSelect() const { return _onSelect; }

    // If the cells already show these models, only the selection is cleared.
    void SetData(const std::vector<TModel>& models)
    {
        if (std::ranges::equal(_cells, models, {}, [](const Ref<TCell>& cell) { return cell->Model(); }))
            return Select({});

        for (const Ref<TCell>& cell : std::exchange(_cells, {}))
            Destroy(cell);
        for (const TModel& model : models) {
            const Ref<TCell> cell = _cells.emplace_back(CloneShown(_cellBase, GetNode()));
            cell->SetData(model);
            cell->OnSelect().Add(this, [this, cell] { _onSelect.Emit(cell->Model()); });
        }
    }

    void SetData(TModel model, int index) { _cells.at(index)->SetData(std::move(model)); }

    void Select(const TModel& model)
    {
        for (const Ref<TCell>& cell : _cells)
            cell->Select(cell->Model() == model);
    }

    void SetFavoriteSettingIcons(const std::vector<TModel>& modelsInUse)
    {
        for (const Ref<TCell>& cell : _cells)
            cell->SetAlreadySet(std::ranges::count(modelsInUse, cell->Model()) > 0);
    }

protected:
    const std::vector<Ref<TCell>>& Cells() const { return _cells; }

private:
    Wired<TCell> _cellBase{this, "_cellBase"};
    std::vector<Ref<TCell>> _cells;
    Subject<TModel> _onSelect;
};
