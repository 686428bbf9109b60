using ClientCore;
using Engine;

namespace Game;

/// <summary>A hero who is worth more against the world boss these days.</summary>
public sealed class UGUI_HXVemtHeroElement : Component
{
    public Image? mBoard;
    public Image mHeadIcon = null!;
    public Label mCreditNum = null!;
    public Image? mQualification;

    /// <param name="fNum">What he adds to the contribution, as a fraction.</param>
    public void Attach(CardTemplate card, float fNum)
    {
        var look = HeroLook.Of(card);
        mHeadIcon.Show(look.Head);
        mBoard.Show(look.GradeFrame);
        mQualification.Show(HeroLook.AptitudeMarkOf(look.Grade + 1), isNativeSize: true);
        mCreditNum.Text = FormattableString.Invariant($"Contribution\n<color=#FFDA19FF>+{100 * fNum:.00}%</color>");
    }
}
