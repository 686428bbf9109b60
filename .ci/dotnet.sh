# Finds the .NET SDK that global.json names and sets $dotnet, or explains what is missing. Sourced by the scripts at the top of the house.
export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1

dotnet=
for candidate in "$(command -v dotnet || true)" "${DOTNET_ROOT:-}/dotnet" "${HOME:-}/.dotnet/dotnet" \
    /usr/share/dotnet/dotnet /usr/lib/dotnet/dotnet /usr/local/share/dotnet/dotnet; do
    if [ -x "$candidate" ] && "$candidate" --list-sdks 2>/dev/null | grep -q '^10\.'; then
        dotnet=$candidate
        break
    fi
done
if [ -z "$dotnet" ]; then
    echo "Vesmar needs the .NET SDK 10. Install it (on many systems the package is called dotnet-sdk-10.0) and start this again." >&2
    exit 1
fi

# Lists the source files, or those of them that find's further conditions choose. Folders don't count: building changes their times.
sources() {
    find src content Directory.Build.props Directory.Packages.props \
        \( -name obj -o -name bin \) -prune -o -type f "$@" -print | LC_ALL=C sort
}
