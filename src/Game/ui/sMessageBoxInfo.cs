using ClientCore;
using Engine;

namespace Game;

/// <summary>A question to the player. Two are equal when they look and answer alike.</summary>
public sealed class sMessageBoxInfo
{
    public eMessageBoxType type = eMessageBoxType.MB_BothWithoutSel;
    public string szContent = "";
    public MessageBoxCallBack? callback;

    /// <summary>Called in place of <see cref="callback"/> when the question goes without an answer.</summary>
    public Action? Unanswered;

    public string szCancelBtnText = "Cancel";
    public string szOkBtnText = "Accept";

    /// <summary>
    /// It comes while the player does something else. Only its buttons answer it: what he was about to type, close or press
    /// isn't meant for it.
    /// </summary>
    public bool IsUnexpected;

    /// <summary>Of the boxes with the same number only one waits at a time; −1 for none.</summary>
    public int nInstanceID = -1;

    /// <summary>Offers gold, otherwise stamina.</summary>
    public bool isAddGold;

    /// <summary>The price of what is offered.</summary>
    public int mNewStyleResaurceNum;

    /// <summary>The amount that is offered.</summary>
    public int mNewStyleGoodNum;
    public ResShop.Info? mResInfo;
    public int mBuyGoldCount;
    public long mBuyGoldNumber;
    public int mBuyGoldCritCount;

    /// <summary>What the player had clicked to be asked this; the answer still belongs to it.</summary>
    internal SceneObject? Clicked;

    public static bool operator ==(sMessageBoxInfo? a, sMessageBoxInfo? b) =>
        a is null || b is null
            ? ReferenceEquals(a, b)
            : a.type == b.type && a.szContent == b.szContent && a.callback == b.callback &&
              a.szOkBtnText == b.szOkBtnText && a.szCancelBtnText == b.szCancelBtnText;

    public static bool operator !=(sMessageBoxInfo? a, sMessageBoxInfo? b) => !(a == b);

    public override bool Equals(object? obj) => ReferenceEquals(this, obj);

    public override int GetHashCode() => System.Runtime.CompilerServices.RuntimeHelpers.GetHashCode(this);
}
