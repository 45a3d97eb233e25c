#include "engine/graphics/LentPictures.h"

#include <vector>

namespace Engine {

namespace {

struct Loan {
    std::string name;
    std::weak_ptr<Picture> picture;
};

std::vector<Loan> loans;

} // namespace

void LentPictures::Add(std::string name, const std::shared_ptr<Picture>& picture)
{
    std::erase_if(loans, [](const Loan& loan) { return loan.picture.expired(); });
    loans.push_back({std::move(name), picture});
}

std::shared_ptr<Picture> LentPictures::Find(std::string_view name)
{
    for (auto loan = loans.rbegin(); loan != loans.rend(); ++loan) {
        if (loan->name == name && !loan->picture.expired())
            return loan->picture.lock();
    }
    return nullptr;
}

} // namespace Engine
