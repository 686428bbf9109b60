using Engine;

namespace Game.Tests;

internal sealed class RecordingBrowser : Browser
{
    public List<string> Pages { get; } = [];

    protected override void Show(Uri address) => Pages.Add(address.AbsoluteUri);
}
