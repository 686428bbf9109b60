using ClientCore;
using Engine;

namespace Game;

/// <summary>
/// The heroes whom the player doesn't have yet, below those of the hero list. Who can be called for shards stands before
/// the player's own.
/// </summary>
public sealed partial class UGUI_HandBook : Component
{
    private const float GapAboveWords = 40;
    private const float GapBelowWords = 50;
    private const float RestBelow = 100;

    public Picture[] mAttackTypeSpr = null!;
    public Picture[] mCampTypeSpr = null!;

    /// <summary>The marks of aptitude, by its grade.</summary>
    public Picture[] mQualifications = null!;

    /// <summary>The player's own heroes.</summary>
    public GridLayout mGridHeroHaved = null!;
    public GridLayout mGridHeroNotHaved = null!;
    public Label mDivisionText = null!;

    /// <summary>Copied for every hero.</summary>
    public SceneObject element = null!;

    private readonly Scope whileOpen = new();
    private readonly List<UGUI_HeroHandBook> cells = [];
    private Routine? filling;

    /// <summary>The role whose heroes have all come.</summary>
    private Card.SubType? shown;

    private static Client? Client => GameUpdate.Instance.Client;

    /// <summary>Calls a hero whose shards are all there, and otherwise leads to what is known of them.</summary>
    public static void Choose(HandBookHero hero)
    {
        if (hero.IsReady)
            Call(hero);
        else
            TellOf(hero);
    }

    /// <summary>Calls a hero for shards, one at a time.</summary>
    internal static void Call(HandBookHero hero)
    {
        if (Global.activeHero)
            return;
        Global.activeHero = true;
        Client?.cardCombine(hero.cardinfo.ItemID);
    }

    internal static void TellOf(HandBookHero hero)
    {
        UIManager.Instance.PlayerAudioOnClickButton();
        UIManager.Instance.getUI("HeroListingUI")?.LeadTo(new ShownHero(hero));
    }

    public void OpenWindow()
    {
        Listen(whileOpen);
        element.SetActive(false);
    }

    public void CloseWindow()
    {
        Stop();
        shown = null;
        whileOpen.Dispose();
    }

    /// <summary>Lists anew whom the player doesn't have.</summary>
    public static void LoadDataInLoacl()
    {
        if (m_HandbookInfo is not { } handbook)
            return;
        mAllHeroList =
        [
            .. handbook.Cards.Where(static c => !c.Owned)
                .Select(HandBookHero.Of)
                .OrderBy(static h => h.IsReady ? 0 : h.cardinfo.ItemNumOwned > 0 ? 1 : 2)
                .ThenByDescending(static h => h.tmpTemplate.Qualifications)
                .ThenByDescending(static h => h.cardinfo.ItemNumOwned),
        ];
    }

    public void UpdateHeroInfo() => UpdateAllHeroByType(m_HeroType);

    /// <summary>Shows the heroes of a role, one a frame; those of all for an unknown one.</summary>
    public void UpdateAllHeroByType(Card.SubType type)
    {
        Stop();
        filling = Run(SetAllHeroDataVersion(type == Card.SubType.ST_Unknown ? mAllHeroList : mAllHeroList.FindAll(h => h.tmpTemplate.SubType == type), type));
    }

    /// <summary>Leaves the heroes who are not there yet out.</summary>
    public void Stop() => filling?.Stop();

    public void SetHandBookGridActive(bool bTextValue, bool bGridValue)
    {
        mGridHeroNotHaved.SetActive(bTextValue);
        mDivisionText.SetActive(bGridValue);
    }

    /// <summary>Removes those who stood before the player's own heroes.</summary>
    public void TakeBack()
    {
        foreach (var cell in mGridHeroHaved.Object.GetInChildren<UGUI_HeroHandBook>(withInactive: true).ToArray())
        {
            cells.Remove(cell);
            cell.SetActive(false);
            cell.Object.Destroy();
        }
    }

    /// <summary>What is shown again comes all at once: a list that is short for a moment slips back to its top.</summary>
    private IEnumerator<Wait?> SetAllHeroDataVersion(List<HandBookHero> heroInfo, Card.SubType type)
    {
        var isAgain = shown == type;
        shown = null;
        if (!isAgain)
            yield return null;
        SetHandBookGridActive(heroInfo.Count > 0, heroInfo.Count > 0);
        foreach (var cell in cells)
            cell.SetActive(false);
        var free = new Queue<UGUI_HeroHandBook>(cells);
        for (var i = 0; i < heroInfo.Count; i++)
        {
            if (!free.TryDequeue(out var cell))
                cells.Add(cell = UIManager.Instance.AddChildElementByTemplete(element).Get<UGUI_HeroHandBook>()!);
            cell.Object.Name = cell.Object.GetInChildren<Button>(withInactive: true).First().Object.Name = $"Hero_{i}";
            cell.SetActive(true);
            Show(cell, heroInfo[i]);
            if (heroInfo[i].IsReady)
                ExtractConvenableHero(cell.Object);
            if (isAgain)
                continue;
            PlaceAll();
            yield return null;
        }

        PlaceAll();
        shown = type;
        UGUI_HeroListingUI.isDefiningCards = false;
    }

    private void Show(UGUI_HeroHandBook cell, HandBookHero hero)
    {
        cell.setHandBook(hero);
        cell.ShowMarks(HeroLook.Of(hero), mAttackTypeSpr, mCampTypeSpr, mQualifications);
        cell.mCardEffect?.SetActive(hero.IsReady);
    }

    private void ExtractConvenableHero(SceneObject item)
    {
        item.SetParent(mGridHeroHaved.Object, keepWorldPose: false);
        item.SiblingIndex = 0;
    }

    private void PlaceAll()
    {
        var (own, others) = (mGridHeroHaved, mGridHeroNotHaved);
        UIManager.Instance.ReCalculateGridRect(own);
        UIManager.Instance.ReCalculateGridRect(others);
        var heightOfOwn = own.Get<Rect>()!.Height;
        var words = -(heightOfOwn + GapAboveWords);
        mDivisionText.Object.LocalPosition = mDivisionText.Object.LocalPosition with { Y = words };
        others.Object.LocalPosition = others.Object.LocalPosition with { Y = words - GapBelowWords };
        Get<Rect>()!.Height = heightOfOwn + (others.Object.IsSwitchedOn ? others.Get<Rect>()!.Height + RestBelow : 0);
    }

    [Hears]
    private void onCardCombine(SysError result, int cardID, int cardQuality, int cardStar)
    {
        Global.activeHero = false;
        if (result != SysError.E_Ok)
        {
            Message.Instance.SendMessageBoxNotice("Failed to activate. Please retry!");
            return;
        }

        if (FirstStep.IsDue("GuideStep10"))
            FirstStep.Pass();

        ShowActiveEffect(CardTemplateSet.Instance.getCardTemplate(cardID));
    }

    /// <summary>Presents a hero who has just come.</summary>
    private static void ShowActiveEffect(CardTemplate card)
    {
        UIManager.Instance.Open(new UGUI_ContinuePage.Arguments { mCard = card }, static (_, _) =>
        {
            UIManager.Instance.CloseUI("HeroListingUI");
            GuideStepBase.TryComplete("GuideStep10.TryCompleteStep4");
        });
    }
}
