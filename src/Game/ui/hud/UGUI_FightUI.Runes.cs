using ClientCore;
using Engine;

namespace Game;

// Runes: where they lie, which one is held, and what becomes of it.
public partial class UGUI_FightUI
{
    /// <summary>Whoever has less wants to be healed.</summary>
    private const float HealedLife = 0.5f;

    private static readonly Color runeOnMap = new(1, 0.92f, 0.016f);

    private readonly List<SceneObject> mRuneMinimapList = [];

    private SceneObject mRuneObj = null!;
    private Image mRuneIcon = null!;
    private Image mRebirthIcon = null!;

    /// <summary>Comes and goes by itself each time it is shown.</summary>
    private Label mRuneRefreshText = null!;

    /// <summary>The last press was there to read, not to use the rune.</summary>
    private bool isRuneRead;

    /// <summary>The player holds a rune that can be used.</summary>
    public bool GetIconActive() => mRuneIcon.IsEnabled && mRuneIcon.Object.IsActive;

    public void SetRuneIconActive(bool bValue) => mRuneIcon.SetActive(bValue);

    /// <summary>Shows the rune that is held; outside tower maps the team holds one together.</summary>
    public void ShowRuneIcon(RuneType runeType)
    {
        var rune = IsTowerMap ? runeType : Global.mCurentRuneType;
        var picture = rune switch
        {
            RuneType.RT_Attack => "attack",
            RuneType.RT_Defence => "defence",
            RuneType.RT_Recover => "recover",
            RuneType.RT_Speed => "speed",
            RuneType.RT_StateImmune => "immune",
            _ => null,
        };
        SetRuneIconActive(picture is not null);
        if (picture is null)
            return;
        mRuneObj.SetActive(true);
        mRuneIcon.Show($"Icon/Rune/{picture}");
    }

    public void ShowRebirthIcon(bool isShow) => mRebirthIcon.SetActive(isShow);

    /// <summary>Announces runes, and shows where they lie.</summary>
    public void ShowRuneRefreshText(string text)
    {
        mRuneRefreshText.Text = text;
        mRuneRefreshText.SetActive(false);
        mRuneRefreshText.SetActive(true);
        if (!Global.isPvPBattle)
            ShowRuneMinimapPoint();
    }

    /// <summary>Shows the places where runes lie now.</summary>
    public void ShowRuneMinimapPoint()
    {
        if (mRuneMinimapList.Count == 0)
        {
            if (Fight?.Towers?.mObjRuneParent is not { } places)
                return;
            foreach (var place in places.Children)
            {
                var pin = AddPin(mPlayerPinsTemplate, place.Name, 0.35f);
                pin.Color = runeOnMap;
                pin.Object.LocalPosition = OnMap(place.Position);
                mRuneMinimapList.Add(pin.Object);
            }
        }

        var lying = Fight?.Towers?.GetActiveRunes().ConvertAll(static rune => rune.Get<RuneTrigger>()!.Place!.Name) ?? [];
        foreach (var pin in mRuneMinimapList)
            pin.SetActive(lying.Contains(pin.Name));
    }

    /// <param name="p_name">The place whose rune was taken.</param>
    public void HideRuneMinimapPoint(string p_name, bool allHide)
    {
        if (allHide)
            HideAll(mRuneMinimapList);
        else
            mRuneMinimapList.Find(pin => pin.Name == p_name)?.SetActive(false);
    }

    public void HidRuneMinimap()
    {
        foreach (var pin in mRuneMinimapList)
            pin.Destroy();
        mRuneMinimapList.Clear();
    }

    public void onShowRuneDesc()
    {
        isRuneRead = false;
        mSkillDescObj.HoldRune();
    }

    public void onHideRuneDesc() => isRuneRead = mSkillDescObj.LetGoOfRune();

    public void onClickRune()
    {
        if (!isRuneRead)
            UseRune();
    }

    private void UseRune()
    {
        if (DungeonManager.Instance.mFinishedShowNavArrow)
            return;
        mRuneObj.SetActive(true);
        var hero = Fight?.mainCharacter.OrNone()?.Get<ActorBase>();
        if (!IsTowerMap)
        {
            if (hero is not null && Global.mCurentRuneType != RuneType.RT_None)
                DungeonManager.Instance.HeroUseRuneInDungeon(hero);
            mRuneObj.SetActive(false);
        }
        else if (hero is not null && GetIconActive())
        {
            Fight?.Towers?.UseRune(hero);
            SetRuneIconActive(false);
        }
    }

    /// <summary>Once a second. Heroes who fight by themselves use what they hold when it helps.</summary>
    private void UseRuneAlone()
    {
        if (Global.isAutoFight && !IsTowerMap && Hero is { } hero && hero.Get<AIOnCharacter>() is not null && IsWanted(Global.mCurentRuneType, hero))
            UseRune();
    }

    private static bool IsWanted(RuneType rune, ActorBase hero) => rune switch
    {
        RuneType.RT_None => false,
        RuneType.RT_Recover => !Global.conditions.Exists(static star => star.Type == Dungeon.StarConditionType.SCT_NoHeal) &&
            GameManager.Instance.mRoles.Exists(static friend => friend.mIsAlive && ShareOfLife(friend.Info) < HealedLife),
        _ => ActorBase.onFindTarget(hero.Object, NavArrow.InSight, -1, false, false) is not null,
    };

    private void RestRunes() => HideAll([mRuneObj, mRuneIcon.Object, mRebirthIcon.Object, mRuneRefreshText.Object]);

    /// <summary>Shows what a hero holds that the player steers now.</summary>
    private void ShowRuneOf(ActorBase hero)
    {
        ShowRuneIcon(hero.mHaveRuneType);
        if (Fight?.Dungeon?.CheckHaveRebrith(hero) == true)
            hero.addBuffNoTime(ActorBase.RebirthRuneSkill, 1);
        else
            hero.removeBuffNoTime(ActorBase.RebirthRuneSkill);
    }
}
