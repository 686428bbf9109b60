/*
 * Fills the panel of the hero in the chosen place. setHero draws what the card itself holds at
 * once, and asks for his relations with other cards and with equipment, which come later through
 * onGetCardRelation and onGetEquipRelations. Both add lines to the same grid through AddRelation,
 * but only the first clears it, so the answer about cards has to be handled before the one about
 * equipment.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

// The hero of the chosen place.
public partial class UGUI_FormationMainUI
{
    private const int StarWidth = 29;
    private const int StarHeight = 28;
    private const float SpecialAptitude = 15;

    public SceneObject mDetailObj = null!;
    public Label mHeroName = null!;
    public Image mHeroType = null!;
    public Image mHeroCamp = null!;
    public Image mHeroStars = null!;
    public Image mPortrait = null!;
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
    public Image mNoticeDot = null!;
    public GridLayout mCombinationGrid = null!;
    public SceneObject mCombinationElement = null!;

    private Card? mCurSelCard;

    public void setHero(Card? card)
    {
        UGUI_HeroUIBase.currentCard = mCurSelCard = card;
        mCurrentCardIndex = card?.Index ?? -1;
        mDetailObj.SetActive(card is not null);
        mPortrait.SetActive(card is not null);
        mCombinationElement.SetActive(false);
        // Nothing is asked for an empty place, so no answer will clear the former hero's lines;
        // they have to go here.
        if (card is null)
        {
            UIManager.Instance.ClearNoActiveChildElment(mCombinationGrid);
            return;
        }

        Client?.getCardRelation(card.ID);
        Client?.getEquipRelations(card.ID);
        // A type beyond the end of the array gives null here instead of an exception.
        mHeroType.OverridePicture = mHeroTypeSprites.ElementAtOrDefault((int)card.CardSubType);
        mHeroCamp.OverridePicture = mHeroCampSprites.ElementAtOrDefault((int)card.CardCampType);
        mHeroName.Text = Card.GetQualityNameLabel(card.Name, card.Quality);
        var head = CardTemplateSet.Instance.getCardTemplate(card.ID).HeadUrl;
        // The limit itself is excluded: aptitude 15 loads the plain head, 16 the one with "vip"
        // before its name.
        mPortrait.OverridePicture = Global.loadHalfBodySprite(card.Qualifications > SpecialAptitude ? $"vip{head}" : head);
        mPortrait.SetNativeSize();
        // The width grows with the stars: 3 of them give 87 by 28, none gives a width of 0.
        mHeroStars.Rect.Size = new Vector2(StarWidth * card.Star, StarHeight);
        mLevel.Text = $"Lv.{card.Level}";
        mQualifications.OverridePicture = mQualificationSprs.ElementAtOrDefault(Card.GetCardAptitudeInt(card.Qualifications));
        mQualifications.SetNativeSize();
        mBattlePoint.Text = UIManager.Instance.getNumLagerLakh(card.BattlePoint);
        (mLife.Text, mAttack.Text, mPhyDef.Text, mMagDef.Text) = ($"{card.Life}", $"{card.Attack}", $"{card.PhysicsDefense}", $"{card.MagicDefense}");
        mNoticeDot.SetActive(CanGrow(card));
    }

    private void onGetCardRelation(int index, List<CardRelation> relation)
    {
        UIManager.Instance.ClearNoActiveChildElment(mCombinationGrid);
        var fresh = RelationActiveManager.Instance;
        var isChanged = false;
        foreach (var entry in relation)
        {
            // All is true for an empty set, so a relation that lists no cards counts as active.
            var isActive = entry.Cards.Values.All(static isThere => isThere);
            AddRelation("crelation", entry.Name, isActive);
            if (!isActive || !fresh.IsHave(entry.Name))
                continue;
            // Taken out once it is seen active, so the same name isn't found again at the next
            // answer; the file is written only if something was taken out.
            fresh.RemoveRelation(entry.Name);
            isChanged = true;
        }

        UIManager.Instance.ReCalculateGridRect(mCombinationGrid);
        if (isChanged)
            fresh.SaveToFile();
    }

    private void onGetEquipRelations(int cardIndex, List<EquipSystem.RelationInfo> relations)
    {
        foreach (var entry in relations)
            AddRelation("erelation", entry.Name, entry.Enabled);
        UIManager.Instance.ReCalculateGridRect(mCombinationGrid);
    }

    private void AddRelation(string line, string name, bool isActive) =>
        UIManager.Instance.AddChildElementByTemplete(mCombinationElement, line).Get<Label>()!.Text = isActive ? name : $"<color=#777777>{name}</color>";
}
