/*
 * Presents one hero: his figure, his numbers and a tip on how he fights. ShowHero draws the figure
 * and then calls ShowState, which stores the hero in mCurSelCard and refreshes gear and values;
 * ShowState alone is enough when the model needn't be loaded again. The press handlers build the
 * tip from mCurSelCard, so they show nothing until a hero was stored there. A null card empties
 * the panel.
 */
using ClientCore;
using Engine;

namespace Game;

// The hero of the chosen place.
public partial class TeamWindow
{
    public Label mHeroName = null!;
    public Image mHeroType = null!;
    public Image mHeroCamp = null!;
    public Image mHeroStars = null!;
    public UGUI_HeroModelTexture heroModleInUI = null!;
    public Label mLevel = null!;
    public Label mBattlePoint = null!;
    public Label mLife = null!;
    public Label mAttack = null!;
    public Label mPhyDef = null!;
    public Label mMagDef = null!;
    public Image mQualifications = null!;

    /// <summary>The marks of aptitude, by its grade.</summary>
    public Picture[] mQualificationSprs = null!;

    /// <summary>The marks of the roles.</summary>
    public Picture[] mHeroTypeSprites = null!;
    public Picture[] mHeroCampSprites = null!;

    /// <summary>Says how the hero fights, while his marks are held.</summary>
    public SceneObject mPressTip = null!;
    public Label mPressLabel = null!;

    /// <summary>The hero who is shown.</summary>
    protected Card? mCurSelCard { get; private set; }

    /// <summary>Shows a hero with all that he has, or an empty panel.</summary>
    protected void ShowHero(Card? card)
    {
        ShowFigure(card);
        ShowState(card);
    }

    /// <summary>Shows what can change while the hero stands there.</summary>
    protected void ShowState(Card? card)
    {
        mCurSelCard = card;
        ShowEquipment(card);
        ShowValues(card);
    }

    public void mTypeAreaPointDown()
    {
        if (mCurSelCard is not { } hero)
            return;
        // A T_Physics hero with the role ST_Attack reads "Physical Attack-Type" in the red tone;
        // the word from getMagOrPhyType brings its own trailing space.
        var kind = getMagOrPhyType(hero.CardType, out var isMagic);
        mPressTip.SetActive(true);
        mPressLabel.Text = $"<color={(isMagic ? "#6D98FF" : "#E56D6D")}>{kind}{getWorkTypeString(hero.CardSubType)}-Type</color>";
    }

    public void mTypeAreaPointUp()
    {
        mPressTip.SetActive(false);
        mPressLabel.Text = "";
    }

    private static string getMagOrPhyType(Card.Type cardType, out bool isMagic)
    {
        // Whatever isn't T_Physics takes the magic colour, even a type for which the switch below
        // has no word.
        isMagic = cardType != Card.Type.T_Physics;
        return cardType switch
        {
            Card.Type.T_Physics => "Physical ",
            Card.Type.T_Magic => "Magic ",
            _ => "",
        };
    }

    private static string getWorkTypeString(Card.SubType role) =>
        role is Card.SubType.ST_Defense or Card.SubType.ST_Attack or Card.SubType.ST_Support ? "Attack" : "Unknown";

    private void ShowFigure(Card? card)
    {
        // A missing hero goes through the same calls with the unknown role and camp, so the marks
        // of the previous hero aren't simply left as they were.
        mHeroType.ShowOneOf(mHeroTypeSprites, (int)(card?.CardSubType ?? Card.SubType.ST_Unknown));
        mHeroCamp.ShowOneOf(mHeroCampSprites, (int)(card?.CardCampType ?? Card.CampType.CT_Unknown));
        mHeroName.Text = card is null ? "" : HeroLook.Of(card).ColouredName;
        mHeroStars.SetActive(card is not null);
        // Returns before the stars and the model are read from the card; the model of the previous
        // hero has to be cleared here.
        if (card is null)
        {
            heroModleInUI.ClearModel();
            return;
        }

        mHeroStars.FitStars(card.Star);
        heroModleInUI.LoadHeroModle(card);
    }

    /// <summary>
    /// The last four values need no null check, because interpolating a null gives an empty text.
    /// For the grade, -1 stands for no hero, since 0 is a valid index.
    /// </summary>
    private void ShowValues(Card? card)
    {
        mLevel.Text = card is null ? "" : $"Lv.{card.Level}";
        mQualifications.ShowOneOf(mQualificationSprs, card is null ? -1 : HeroLook.Of(card).Grade, isNativeSize: true);
        mBattlePoint.Text = card is null ? "" : $"{card.BattlePoint:N0}";
        (mLife.Text, mAttack.Text, mPhyDef.Text, mMagDef.Text) = ($"{card?.Life}", $"{card?.Attack}", $"{card?.PhysicsDefense}", $"{card?.MagicDefense}");
    }
}
