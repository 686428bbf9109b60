using Engine;

namespace Game;

/// <summary>
/// Reports the presses on its object by name. Where no receiver is set, that is the window around. Plain clicks need no
/// relay: their buttons say <c>on=OnGetClickBtnMsg</c>.
/// </summary>
public sealed class UGUI_ClickButton : ClickRelay
{
    public SceneObject? mSendMsgObj { get => Receiver; set => Receiver = value; }

    /// <summary>False keeps clicks back; presses are still reported.</summary>
    public bool needClickSound { get => SendsClicks; set => SendsClicks = value; }
}
