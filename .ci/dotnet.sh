# Finds a .NET SDK that global.json takes and sets $dotnet; where there is none, it is fetched. Sourced by the scripts at the top of the house.
export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1 DOTNET_SYSTEM_GLOBALIZATION_INVARIANT=1

find_dotnet() {
    for dotnet in "$(command -v dotnet || true)" "${DOTNET_ROOT:-}/dotnet" "${HOME:-}/.dotnet/dotnet" \
        /usr/share/dotnet/dotnet /usr/lib/dotnet/dotnet /usr/local/share/dotnet/dotnet; do
        # "dotnet --version" reads global.json itself, but would make every start wait.
        if [ -x "$dotnet" ] && "$dotnet" --list-sdks 2>/dev/null | grep '^10\.0\.[1-9][0-9][0-9] ' > /dev/null; then
            return
        fi
    done
    return 1
}

# All of it arrives in a folder of its own and then moves into ~/.dotnet, so what breaks off halfway leaves nothing there.
fetch_dotnet() (
    [ -n "${HOME:-}" ] && mkdir -p "$HOME/.dotnet" && new=$(mktemp -d "$HOME/.dotnet/new.XXXXXX") || return
    trap 'rm -rf "$new"' EXIT
    echo "Fetching the .NET SDK 10 into ~/.dotnet. This takes a few minutes …" >&2
    installer=https://dot.net/v1/dotnet-install.sh
    if command -v curl > /dev/null; then
        curl -fsSL -o "$new/install.sh" "$installer"
    else
        wget -q -O "$new/install.sh" "$installer"
    fi &&
        TMPDIR=$new bash "$new/install.sh" --channel 10.0 --install-dir "$new/sdk" --no-path > /dev/null &&
        cd "$new/sdk" &&
        # Folders of one version move whole, and the program that looks for them comes after them.
        find . -name '[0-9]*' -prune -print -o -type f -print | LC_ALL=C sort -r | while read -r part; do
            mkdir -p "$HOME/.dotnet/${part%/*}"
            [ -d "$HOME/.dotnet/$part" ] || mv -f "$part" "$HOME/.dotnet/$part"
        done
)

if ! find_dotnet && ! { fetch_dotnet && find_dotnet; }; then
    echo "Vesmar needs the .NET SDK 10. Install it (on many systems the package is called dotnet-sdk-10.0) and start this again." >&2
    exit 1
fi
# Tests and measurements start programs with it, too.
PATH=${dotnet%/*}:$PATH

# Lists the source files, or those of them that find's further conditions choose. Folders don't count: building changes their times.
sources() {
    find src content Directory.Build.props Directory.Packages.props \
        \( -name obj -o -name bin \) -prune -o -type f "$@" -print | LC_ALL=C sort
}
