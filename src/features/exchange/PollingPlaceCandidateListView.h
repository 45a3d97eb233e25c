#pragma once

#include "engine/canvas/Grid.h"
#include "engine/graphics/TextureImage.h"
#include "engine/streams/Subject.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/ScrollView.h"
#include "shared/logic/ExchangeItemModel.h"
#include "ui/pools/ReusableList.h"

// The picture of a candidate, and how many votes this player has given to the candidate.
class PollingPlaceCandidateView : public Component {
public:
    void UpdateData(const ExchangeItemModel& model);

    const Stream<ExchangeItemModel>& OnSelected() const { return _onSelected; }
    // By how much a cell is wider and higher than its picture.
    Vector2 CellMargin() const { return _cellMargin; }

protected:
    void OnWake() override;

private:
    Task<> ShowPictureAsync(const ExchangeItemMaster* candidate);

    Setting<Vector2> _cellMargin{this, "_cellMargin", Vector2{28, 131}};
    Wired<Button> _button{this, "_button"};
    Wired<TextureImage> _image{this, "_image"};
    Wired<Label> _votes{this, "_votes"};
    std::optional<ExchangeItemModel> _data;
    Subject<ExchangeItemModel> _onSelected;
};

// Lists the candidates of a vote. All their pictures have the same size, from which the size of the cells is computed.
class PollingPlaceCandidateListView : public ReusableList<PollingPlaceCandidateView> {
public:
    Task<> SetListAsync(std::vector<ExchangeItemModel> candidates);

    const Stream<ExchangeItemModel>& OnSelected() const { return _onSelected; }
    Ref<ScrollView> ScrollRect() const { return _scrollRect; }

protected:
    void InitializeCell(Ref<PollingPlaceCandidateView> cell) override;

private:
    Wired<ScrollView> _scrollRect{this, "_scrollRect"};
    Wired<Grid> _gridListLayout{this, "_gridListLayout"};
    Wired<Node> _emptyMessage{this, "_emptyMessage"};
    Subject<ExchangeItemModel> _onSelected;
    int _listsBegun = 0;
};
