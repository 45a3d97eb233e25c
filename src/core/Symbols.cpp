#include "core/Symbols.h"

#include <cstdlib>
#include <memory>
#include <span>

#include <cxxabi.h>
#include <elf.h>
#include <fcntl.h>
#include <fmt/format.h>
#include <sys/mman.h>
#include <unistd.h>

// Defined by the linker: the ELF header, at the address where the program is loaded.
extern "C" const Elf64_Ehdr __ehdr_start;

namespace Engine {
namespace {

constexpr std::size_t MaxNameLength = 200;

struct SymbolTable {
    std::span<const Elf64_Sym> Symbols;
    const char* Names = nullptr;
};

template <class T> std::span<const T> Slice(const char* file, std::size_t offset, std::size_t count)
{
    return {reinterpret_cast<const T*>(file + offset), count};
}

// The symbol table is not loaded with the program. So the program's file is mapped into memory, and stays there. The
// table is empty when the program was stripped of its symbols.
SymbolTable MapSymbolTable()
{
    const int descriptor = open("/proc/self/exe", O_RDONLY | O_CLOEXEC);
    const void* mapping = mmap(nullptr, lseek(descriptor, 0, SEEK_END), PROT_READ, MAP_PRIVATE, descriptor, 0);
    close(descriptor);
    if (mapping == MAP_FAILED)
        return {};

    const auto* file = static_cast<const char*>(mapping);
    const auto sections = Slice<Elf64_Shdr>(file, __ehdr_start.e_shoff, __ehdr_start.e_shnum);
    for (const Elf64_Shdr& section : sections)
        if (section.sh_type == SHT_SYMTAB)
            return {Slice<Elf64_Sym>(file, section.sh_offset, section.sh_size / sizeof(Elf64_Sym)),
                    file + sections[section.sh_link].sh_offset};
    return {};
}

std::string Demangle(const char* symbol)
{
    const std::unique_ptr<char, decltype(&std::free)> name(abi::__cxa_demangle(symbol, nullptr, nullptr, nullptr),
                                                           std::free);
    return name ? name.get() : symbol;
}

} // namespace

std::optional<std::string> DescribeCode(const void* address)
{
    static const SymbolTable table = MapSymbolTable();
    const auto base = __ehdr_start.e_type == ET_DYN ? reinterpret_cast<std::uintptr_t>(&__ehdr_start) : 0;
    const std::uintptr_t place = reinterpret_cast<std::uintptr_t>(address) - base;
    for (const Elf64_Sym& symbol : table.Symbols)
        if (ELF64_ST_TYPE(symbol.st_info) == STT_FUNC && place - symbol.st_value < symbol.st_size)
            return fmt::format("{:.{}} [{:#x}]", Demangle(table.Names + symbol.st_name), MaxNameLength, place);
    return std::nullopt;
}

} // namespace Engine
