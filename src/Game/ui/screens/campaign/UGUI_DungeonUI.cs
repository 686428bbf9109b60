/*
 * Lists the chapters of one difficulty and the stages of the chosen chapter. OpenWindow or
 * onChooseDungeonType asks for chapters; the answer fills the chapter grid and chooses the first
 * row, which in turn asks for its stages. The answer to that fills the stage grid, and a press on
 * a stage opens its details.
 */
using ClientCore;
using Engine;
using static ClientCore.Dungeon.Type;

namespace Game;

/// <summary>The chapters, and the stages of one of them.</summary>
public sealed partial class UGUI_DungeonUI : UGUI_UIBase
{
    public GridLayout mGroupGrid = null!;
    public SceneObject mGroupElement = null!;
    public GridLayout mDungeonGrid = null!;
    public SceneObject mDungeonElement = null!;

    private int chosen;

    private IEnumerable<StageListRow> ShownChapters => mGroupGrid.Object.GetInChildren<StageListRow>();

    public override void OpenWindow()
    {
        base.OpenWindow();
        Client?.getDungeonGroups(T_Normal);
    }

    [Hears]
    public void onGetDungeonGroups(Dungeon.Type type, List<DungeonGroup> dungeonGroups)
    {
        UIManager.Instance.Fill(mGroupGrid, mGroupElement, "", dungeonGroups, static (StageListRow row, DungeonGroup chapter) => row.Show(chapter));
        if (ShownChapters.FirstOrDefault() is { } first)
            onChooseDungeonGroup(first.Object);
    }

    public void onChooseDungeonGroup(SceneObject obj)
    {
        // Rows are identified by the name of their object, which must be the chapter's number, or
        // the parsing throws.
        chosen = int.Parse(obj.Name);
        foreach (var row in ShownChapters)
            row.mChosen?.SetActive(row.Object == obj);
        Client?.getDungeonsByGroupID(chosen);
    }

    [Hears]
    public void onGetDungeonsByGroupID(int groupID, List<Dungeon.MetaData> dungeons)
    {
        // Answers can come late: if chapter 4 was chosen after 3, the stages of 3 are dropped here
        // instead of filling the grid.
        if (groupID == chosen)
            UIManager.Instance.Fill(mDungeonGrid, mDungeonElement, "", dungeons, static (StageListRow row, Dungeon.MetaData stage) => row.Show(stage));
    }

    public void onChooseDungeonType(bool isNormal) => Client?.getDungeonGroups(isNormal ? T_Normal : T_Hero);

    public void onChooseDungeon(SceneObject obj) =>
        UIManager.Instance.Open(new UGUI_DungeonInfoUI.Arguments { Errand = new StageErrand { Stage = int.Parse(obj.Name) } });

    public void onClickCloseUI() => CloseSelf();
}
