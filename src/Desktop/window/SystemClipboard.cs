using Engine;
using Raylib_cs;

namespace Desktop;

/// <summary>The clipboard that all programs share.</summary>
internal sealed class SystemClipboard : Clipboard
{
    public override string Text
    {
        get => Raylib.GetClipboardText_() ?? "";
        set => Raylib.SetClipboardText(value);
    }
}
