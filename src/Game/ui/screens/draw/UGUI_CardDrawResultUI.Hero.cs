/*
 * Puts one hero on show with model, name and aptitude mark, and lets the gate receive the model
 * when the city scene has one; LeaveHero ends that, and CloseWindow calls it too.
 */
using ClientCore;
using Engine;

namespace Game;

// The entrance of one hero.
public partial class UGUI_CardDrawResultUI
{
    public Label mHeroName = null!;
    public Image mHeroQualification = null!;

    /// <summary>The marks of aptitude, by its grade.</summary>
    public Picture[] mQualificationSprs = null!;
    public UGUI_HeroModleInUI heroModleInUI = null!;

    private Routine? entrance;

    private static HeroGate? Gate => Global.mMainCityDrawScene?.Get<HeroGate>();

    protected override void Present(CardTemplate hero, int grade)
    {
        heroModleInUI.LoadHeroModle(hero.ID, true, true);
        mHeroName.Text = hero.Name;
        mHeroQualification.ShowOneOf(mQualificationSprs, grade, isNativeSize: true);
        if (Gate is { } gate)
            entrance = Run(gate.Receive(heroModleInUI, hero.ID, grade));
    }

    protected override void LeaveHero()
    {
        // Stopped before the model it works on is cleared; null when no gate has received a hero
        // yet.
        Stop(entrance);
        Gate?.Darken();
        heroModleInUI.ClearModel();
        base.LeaveHero();
    }
}
