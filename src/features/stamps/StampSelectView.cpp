#include "features/stamps/StampSelectView.h"

#include "features/stamps/StampCarousel.h"
#include "features/stamps/StampTab.h"
#include "master/profile/ProfileMasters.h"

REGISTER_COMPONENT(StampSelectView);

void StampSelectView::Initialize()
{
    _model.emplace();
    _tab->OnSelectChanged(_model->SelectedCategory().Get()).Subscribe(this, [this](StampTabCategory category) {
        _model->SetStampCategory(category);
        _model->SaveCategory();
    });
    _model->SelectedCategory().Subscribe(this, [this] { ShowPages(); });
    OnSelected().Subscribe(this, [this](const StampMaster* stamp) {
        _model->AddHistory(stamp->Id);
        ShowPages();
    });
}

const Stream<const StampMaster*>& StampSelectView::OnSelected() const
{
    return _carousel->OnSetData();
}

void StampSelectView::ShowPages()
{
    _carousel->SetData(_model->GetStampsChunked());
}
