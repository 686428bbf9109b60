/*
 * Keeps the absolute address of each page it is asked to show, and answers false while IsMissing
 * is set.
 */
using Engine;

namespace Game.Tests;

internal sealed class RecordingBrowser : Browser
{
    public List<string> Pages { get; } = [];

    public bool IsMissing { get; set; }

    protected override bool Show(Uri address)
    {
        Pages.Add(address.AbsoluteUri);
        return !IsMissing;
    }
}
