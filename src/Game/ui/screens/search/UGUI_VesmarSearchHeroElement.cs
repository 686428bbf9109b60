using ClientCore;
using Engine;

namespace Game;

/// <summary>One of the three places for heroes who search a base.</summary>
public sealed class UGUI_VesmarSearchHeroElement : Component
{
    public UGUI_HeroCard mCard = null!;

    /// <summary>Asks for a hero.</summary>
    public SceneObject mAddObject = null!;

    /// <summary>What the hero adds to the finds.</summary>
    public Label mAddText = null!;

    /// <summary>Whom the place admits.</summary>
    public Label mLimitText = null!;

    /// <summary>The same in hundredths of a percent.</summary>
    public int Bonus { get; private set; }

    /// <summary>Shows a hero who may still be changed for another one.</summary>
    public void Show(Card hero)
    {
        mCard.Attach(hero);
        mCard.setQualification(hero.Qualifications);
        mCard.setCamp((int)hero.CardCampType);
        ShowWho(HeroLook.Of(hero).ColouredName, hero.Level, UGUI_VesmarSearchUI.BonusOf(hero));
    }

    /// <summary>Shows a hero who is on the way.</summary>
    public void Show(Card.MetaData hero)
    {
        mCard.AttachMetaData(hero);
        mCard.setQualification(hero.Qualifications);
        ShowWho(HeroLook.Of(hero.ID).Name, hero.Level, UGUI_VesmarSearchUI.BonusOf(hero.Star, hero.Qualifications));
        Get<Button>()!.IsInteractable = false;
    }

    public void Clear(Card.CampType admitted)
    {
        Bonus = 0;
        mCard.SetActive(false);
        mAddObject.SetActive(true);
        mLimitText.Text = $"Limited <color=#FF0000>{Card.getCampTypeString(admitted)}</color> type";
        mAddText.Text = "";
        Get<Button>()!.IsInteractable = true;
    }

    private void ShowWho(string name, int level, int bonus)
    {
        Bonus = bonus;
        mCard.SetActive(true);
        mCard.mName.Show(name);
        mCard.mLevel.Show($"Lv.{level}");
        mAddObject.SetActive(false);
        mAddText.Text = UGUI_VesmarSearchUI.BonusText(bonus);
    }
}
