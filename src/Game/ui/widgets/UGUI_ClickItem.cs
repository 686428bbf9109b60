using ClientCore;
using Engine;

namespace Game;

/// <summary>Tells the handler of a click which item its cell shows.</summary>
public sealed class UGUI_ClickItem : Component
{
    public ItemTemplate? mItem { get; set; }
}
