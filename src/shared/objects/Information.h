#pragma once

#include "core/Record.h"

// An entry in a list of topics or questions. Pressing it opens its text, and a picture if it has one.
class ICommonExpandableListCellData {
public:
    virtual ~ICommonExpandableListCellData() = default;

    virtual std::string GetTitle() const = 0;
    virtual std::string GetContent() const = 0;
    // Empty when there is no picture.
    virtual std::string GetImageUrl() const = 0;
};

namespace Shared::Objects {

enum class InformationCategory { Information, Campaign, Gacha, Bug, Maintenance, Important, Contents, Event };
const EnumTable& DescribeEnum(InformationCategory);

// A notice to the players.
struct Information : ICommonExpandableListCellData {
    std::int64_t Id = 0;
    InformationCategory Category{};
    std::string Title;
    std::string BannerUrl;
    std::string CustomHref; // when set, pressing the notice opens this link instead of the notice
    Date StartDate;
    std::string Content;
    std::string ContentImageUrl;
    int TargetMasterId = 0; // for the categories Gacha and Event: the id of the gacha or event that the notice is about
    bool IsTopic = false;

    std::string GetTitle() const override { return Title; }
    std::string GetContent() const override { return Content; }
    std::string GetImageUrl() const override { return ContentImageUrl; }

    static const RecordTable<Information>& Describe();
};

struct FAQ : ICommonExpandableListCellData {
    int Id = 0;
    Date UpdateDate;
    std::string Category;
    std::string QuestionTitle;
    std::string Question;
    std::string AnswerTitle;
    std::string Answer;
    bool IsImportant = false;
    int RecentAccessCount = 0;

    std::string GetTitle() const override { return QuestionTitle; }
    std::string GetContent() const override { return Answer; }
    std::string GetImageUrl() const override { return {}; }

    static const RecordTable<FAQ>& Describe();
};

} // namespace Shared::Objects

namespace Shared::Services {

struct SupportData {
    std::vector<Objects::Information> Topics;
    std::vector<Objects::FAQ> FAQs;

    static const RecordTable<SupportData>& Describe();
};

} // namespace Shared::Services
