# Finds the .NET SDK and sets $dotnet, or explains what is missing. Sourced by the scripts at the top of the house.
export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1

dotnet=
for candidate in "$(command -v dotnet || true)" "${DOTNET_ROOT:-}/dotnet" "$HOME/.dotnet/dotnet" \
    /usr/share/dotnet/dotnet /usr/lib/dotnet/dotnet /usr/local/share/dotnet/dotnet; do
    if [ -x "$candidate" ] && "$candidate" --list-sdks 2>/dev/null | grep -qE '^(1[0-9]|[2-9][0-9])\.'; then
        dotnet=$candidate
        break
    fi
done
if [ -z "$dotnet" ]; then
    echo "Vesmar needs the .NET SDK 10 or newer. Install it (on many systems the package is called dotnet-sdk-10.0) and start this again." >&2
    exit 1
fi

# Prints a source file or folder that is newer than the given file, if there is one.
changed_since() {
    find src content Directory.Build.props Directory.Packages.props \
        \( -name obj -o -name bin \) -prune -o -newer "$1" -print -quit
}
