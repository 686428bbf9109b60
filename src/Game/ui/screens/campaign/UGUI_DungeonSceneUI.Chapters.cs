/*
 * Keeps the list of chapters, the chosen one and the newest open one of each mode. New data enters
 * through onGetDungeonGroups, which finds the newest chapters, may move the choice, and builds the
 * list with its stages. Clicks and page turns go to onSelectChapter, which checks the lock, stores
 * chapter and mode and rebuilds the list. Cells bear their index as a name, and the click and
 * paging code finds chapters by it. After each build a coroutine scrolls to the chosen cell if
 * asked to.
 */
using System.Numerics;
using ClientCore;
using Engine;
using static ClientCore.Dungeon.Type;

namespace Game;

// The list of the chapters, down to the first one that is not open yet.
public partial class UGUI_DungeonSceneUI
{
    /// <summary>Chapters with fewer stages have none for the nightmare.</summary>
    private const int StagesWithNightmare = 18;

    public Rect mChapterGridParentRect = null!;
    public GridLayout mChapterGrid = null!;
    public UGUI_DungeonChapterElement mChatperElement = null!;
    public Picture mDungeonChapterSelectSprite = null!;
    public Image mMap = null!;
    public Label mChapterTitle = null!;
    public SceneObject mPreviousChapter = null!;
    public SceneObject mNextChapter = null!;

    /// <summary>
    /// Filled by BuildList before it skips a chapter, so it also knows chapters without a cell.
    /// </summary>
    private readonly Dictionary<int, int> mIndexToGroupIDDict = [];
    private List<DungeonGroup> mDungeonGroups = [];
    /// <summary>
    /// Asks for a scroll to the chosen chapter; repositionGridPosition clears it when it scrolls.
    /// </summary>
    private bool firstOpenUI;

    public int nCurSelIndex { get; private set; } = -1;

    /// <summary>The newest open chapter of each mode; −1 while none was.</summary>
    public int mCurNewNormal { get; private set; } = -1;

    public int mCurNewHard { get; private set; } = -1;

    public int mCurNewPurgatory { get; private set; } = -1;

    [Hears(nameof(Data.OnAllDataUpdated))]
    public void onAllDungeonDataUpdated() => onGetDungeonGroups(dungeonType, Data.GetAllDungeonGroups() ?? []);

    public void onGetDungeonGroups(Dungeon.Type type, List<DungeonGroup> groups)
    {
        mDungeonGroups = groups;
        var shown = nCurSelIndex;
        // Called even when the choice stays, because it also sets the newest chapter of each mode,
        // which BuildList needs.
        var newest = FindNewest();
        if (Global.DungeonScenceUIneedResetPage)
            nCurSelIndex = isAfterBattle && nCurSelIndex >= 0 ? FindNext() : newest;
        firstOpenUI |= nCurSelIndex != shown;
        BuildList(type, isAllNew: true);
        ShowMode(type);
    }

    public void updateDungeonGroups() => BuildList(dungeonType, isAllNew: false);

    public void onClickSelectChapter(SceneObject cell)
    {
        var index = int.Parse(cell.Name);
        if (index > NewestOf(dungeonType))
            TellWhatOpens(mDungeonGroups[index]);
        else
            onSelectChapter(index, dungeonType);
    }

    /// <param name="step">1 for the chapter behind the shown one, −1 for the one before it.</param>
    public void onClickTurnPage(int step)
    {
        // Must come before the selection, whose rebuild starts the coroutine that reads it.
        firstOpenUI = true;
        if (CanTurn(step))
            onSelectChapter(nCurSelIndex + step, dungeonType);
    }

    public void onSelectChapter(int nIndex, Dungeon.Type type)
    {
        // Refuses chapters behind the newest: with newest 4, index 5 is refused. A newest of -1
        // refuses nothing.
        if (type is T_Normal or T_Hero or T_Purgatory && NewestOf(type) is >= 0 and var newest && newest < nIndex)
            return;
        ShowMode(type);
        if (nIndex == nCurSelIndex && type == dungeonType)
            return;
        (nCurSelIndex, dungeonType) = (nIndex, type);

        // What the server still tells about the stages leaves the player's choice alone.
        Global.DungeonScenceUIneedResetPage = false;
        updateDungeonGroups();
        if (mIndexToGroupIDDict.TryGetValue(nIndex, out var group))
            setDungeons(nIndex, Data.GetDungeons(type, group) ?? []);
    }

    public void setDungeonGroupPage(UGUI_DungeonChapterElement cell, DungeonGroup group, bool isSelect, bool isOpen)
    {
        var stars = Data.GetStarReward(dungeonType, group.ID) ?? new ClientDungeonData.DungeonStarReward();
        cell.Show(group, stars, isSelect ? mDungeonChapterSelectSprite : null, isOpen, HasBox(group.ID));
        if (!isSelect)
            return;
        mChapterTitle.Text = group.Name;
        // Without an image name the former map stays.
        if (group.ImgName.Length > 0)
            mMap.Show($"back/{group.ImgName}");
        ShowStars(group.ID, stars);
    }

    /// <summary>Brings the chosen chapter into view, once the list has its places.</summary>
    private IEnumerator<Wait?> repositionGridPosition(SceneObject? cell)
    {
        yield return null;
        // The cell may have been removed by another rebuild during the wait.
        if (cell.Exists() && firstOpenUI)
        {
            firstOpenUI = false;
            // In a parent 600 high, a cell at y -300 gives 600 and one at -900 gives 950.
            mChapterGrid.Get<Rect>()!.Position =
                new Vector2(0, MathF.Max(mChapterGridParentRect.Height, MathF.Abs(cell.LocalPosition.Y) + 50));
        }

        mChapterGrid.IsEnabled = !GuideStepBase.Runs("GuideSweep");
    }

    private void TellWhatOpens(DungeonGroup chapter)
    {
        var first = Data.GetDungeons(dungeonType, chapter.ID)?.FirstOrDefault()?.ID ?? -1;
        // A chapter is opened by the stage that its first stage requires. That one may belong to
        // another mode, so the mode name is taken from it.
        var before = DungeonSet.Instance.getDungeon(DungeonSet.Instance.getDungeon(first).PreDungeonID);
        var mode = before.DungeonType switch { T_Hero => "hard", T_Purgatory => "nightmare", _ => "normal" };
        Message.Instance.sendNotice($"This chapter is locked. Pass {before.Name} in {mode} mode to unlock it.");
    }

    private int NewestOf(Dungeon.Type type) => type switch
    {
        T_Hero => mCurNewHard,
        T_Purgatory => mCurNewPurgatory,
        _ => mCurNewNormal,
    };

    /// <summary>Finds the newest chapter of each mode, whose first stage is open.</summary>
    /// <returns>That of the shown mode; −1 when it has none.</returns>
    private int FindNewest()
    {
        var newest = -1;
        for (var i = 0; i < mDungeonGroups.Count; i++)
        {
            foreach (var type in (ReadOnlySpan<Dungeon.Type>)[T_Hero, T_Purgatory, T_Normal])
            {
                // A missing or empty list does not match. Later chapters overwrite earlier ones,
                // so the last open one wins; a mode without any keeps its former value.
                if (Data.GetDungeons(type, mDungeonGroups[i].ID) is not [{ CanChallenge: true }, ..])
                    continue;
                if (type == T_Hero)
                    mCurNewHard = i;
                else if (type == T_Purgatory)
                    mCurNewPurgatory = i;
                else
                    mCurNewNormal = i;
                if (type == dungeonType)
                    newest = i;
            }
        }

        return newest;
    }

    /// <summary>Finds where somebody goes on who comes from a battle: in its chapter, or in the next one behind it that has a stage to be won.</summary>
    private int FindNext()
    {
        // With chapter 3 all won and an open, unwon stage in 4 this gives 4; with none further on
        // it stays at 3.
        for (var i = nCurSelIndex; i < mDungeonGroups.Count; i++)
        {
            if (Data.GetDungeons(dungeonType, mDungeonGroups[i].ID)?.Exists(static stage => stage is { CanChallenge: true, IsPassed: false }) == true)
                return i;
        }

        return nCurSelIndex;
    }

    private void BuildList(Dungeon.Type type, bool isAllNew)
    {
        mChatperElement.SetActive(false);
        UIManager.Instance.ClearNoActiveChildElment(mChapterGrid);
        SceneObject? chosen = null;
        // Stops after the first chapter with nothing open: open numbers 5, 2, 0, 0 lead to the
        // indices 0, 1 and 2.
        for (var i = 0; i < mDungeonGroups.Count && (i == 0 || mDungeonGroups[i - 1].OpenNum > 0); i++)
        {
            var group = mDungeonGroups[i];
            mIndexToGroupIDDict[i] = group.ID;
            if (dungeonType == T_Purgatory && group.DungeonNum < StagesWithNightmare)
                continue;
            // On a rebuild with no newest normal chapter known, the first one with nothing open
            // takes that place, so it counts as open below.
            if (!isAllNew && group.OpenNum == 0 && dungeonType == T_Normal && mCurNewNormal == -1)
                mCurNewNormal = i;
            var cell = UIManager.Instance.AddChildElementByTemplete(mChatperElement.Object, $"{i}");
            var isChosen = i == nCurSelIndex;
            if (isChosen)
                chosen = cell;
            setDungeonGroupPage(cell.Get<UGUI_DungeonChapterElement>()!, group, isChosen, i <= NewestOf(dungeonType));
            // On a mere rebuild the stages are left alone; onSelectChapter sets them itself.
            if (isAllNew && isChosen)
                setDungeons(i, Data.GetDungeons(type, group.ID) ?? []);
        }

        // CanTurn looks for the cells by name, so the list must be built first.
        mPreviousChapter.SetActive(CanTurn(-1));
        mNextChapter.SetActive(CanTurn(1));
        Run(repositionGridPosition(chosen));
    }

    /// <summary>
    /// A won stage without a box, or with its box already taken, does not count.
    /// </summary>
    private bool HasBox(int group) => Data.GetBoxRewards(dungeonType, group) is { } boxes
        && Data.GetDungeons(dungeonType, group)?.Exists(stage => stage.IsPassed && boxes.GetValueOrDefault(stage.ID) is { IsGot: false }) == true;

    /// <summary>
    /// At index 0 a step of -1 finds no cell. A nightmare chapter skipped for its few stages has
    /// none either, so paging stops in front of it.
    /// </summary>
    private bool CanTurn(int step) =>
        nCurSelIndex + step <= NewestOf(dungeonType) && mChapterGrid.Object.Child($"{nCurSelIndex + step}") is { IsSwitchedOn: true };
}
