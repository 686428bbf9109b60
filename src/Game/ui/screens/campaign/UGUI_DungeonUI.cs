using ClientCore;
using Engine;
using static ClientCore.Dungeon.Type;

namespace Game;

/// <summary>The chapters and their stages as plain lists.</summary>
public sealed partial class UGUI_DungeonUI : UGUI_UIBase
{
    public GridLayout mGroupGrid = null!;
    public SceneObject mGroupElement = null!;
    public GridLayout mDungeonGrid = null!;
    public SceneObject mDungeonElement = null!;

    private int chosen;

    public override void OpenWindow()
    {
        base.OpenWindow();
        Client?.getDungeonGroups(T_Normal);
    }

    [Hears]
    public void onGetDungeonGroups(Dungeon.Type type, List<DungeonGroup> dungeonGroups)
    {
        Clear(mGroupGrid, mGroupElement);
        var cells = dungeonGroups.ConvertAll(chapter => AddCell(mGroupElement, chapter.ID, chapter.Name));
        if (cells.Count > 0)
            onChooseDungeonGroup(cells[0]);
    }

    public void onChooseDungeonGroup(SceneObject obj)
    {
        chosen = int.Parse(obj.Name);
        Client?.getDungeonsByGroupID(chosen);
    }

    [Hears]
    public void onGetDungeonsByGroupID(int groupID, List<Dungeon.MetaData> dungeons)
    {
        if (groupID != chosen)
            return;
        Clear(mDungeonGrid, mDungeonElement);
        foreach (var stage in dungeons)
            AddCell(mDungeonElement, stage.ID, DungeonSet.Instance.getDungeon(stage.ID).Name + (stage.CanChallenge ? "" : " (Locked)"));
    }

    public void onChooseDungeonType(bool isNormal) => Client?.getDungeonGroups(isNormal ? T_Normal : T_Hero);

    public void onChooseDungeon(SceneObject obj) =>
        UIManager.Instance.Open(new UGUI_DungeonInfoUI.Arguments { Errand = new StageErrand { Stage = int.Parse(obj.Name) } });

    public void onClickCloseUI() => CloseSelf();

    private static void Clear(GridLayout column, SceneObject template)
    {
        template.SetActive(false);
        UIManager.Instance.ClearNoActiveChildElment(column);
    }

    private static SceneObject AddCell(SceneObject template, int id, string name)
    {
        var cell = UIManager.Instance.AddChildElementByTemplete(template, $"{id}");
        cell.GetInChildren<Label>().First().Text = name;
        return cell;
    }
}
