#pragma once

#include "framework/appbase/QZVPopupContentBase.h"

#include <functional>
#include <vector>

class TipsCarousel;

// Pictures that explain something, page by page. With `forceRead` it can be closed only once the last was reached.
class TipsPopUp : public QZVPopupContentBase {
public:
    using PathModifier = std::function<void(std::vector<std::string>& imagePaths)>;

    // The pages are those that the server lists for `basePath`, such as "ondemand/tips/Home_{0:00}.jpg", from 0 up
    // to the first gap. Done when the popup has been closed; at once when there is no page.
    static Task<> ShowAsync(PopupText title, std::string basePath, bool forceRead = false,
                            PathModifier pathModifier = {});

    // Done when it has opened.
    Task<> ShowAsync(std::vector<std::string> imagePaths, bool forceRead);

private:
    using QZVPopupContentBase::ShowAsync;

    Wired<TipsCarousel> _carousel{this, "_carousel"};
};
