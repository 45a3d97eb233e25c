#pragma once

#include "engine/scene/Node.h"
#include "engine/widgets/Button.h"

// One cell of a FavoriteGridView. TModel is a raw pointer or a shared_ptr. The model is null until SetData() is called.
template <class TModel> class FavoriteGridCell : public Component {
public:
    const TModel& Model() const { return _model; }
    // Derived cells override this to show the model.
    virtual void SetData(TModel model) { _model = std::move(model); }

    Event<>& OnSelect() { return _button->OnClick; }
    bool IsSelected() const { return _select->IsActive(); }
    void Select(bool isSelected) { _select->SetActive(isSelected); }
    // Whether the cell shows the mark for items that are in use.
    bool AlreadySet() const { return _alreadySet->IsActive(); }
    void SetAlreadySet(bool isSet) { _alreadySet->SetActive(isSet); }

protected:
    void SetButtonInteractable(bool isInteractable) { _button->SetInteractable(isInteractable); }

private:
    Wired<Node> _select{this, "_select"};
    Wired<Button> _button{this, "_button"};
    Wired<Node> _alreadySet{this, "_alreadySet"};
    TModel _model{};
};
