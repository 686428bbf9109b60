using ClientCore;
using Engine;

namespace Game;

/// <summary>The team of somebody else, which can only be looked at.</summary>
public sealed partial class UGUI_ViewFormationMainUI : TeamWindow
{
    public Label mPlayerName = null!;

    /// <summary>What the hero wears, in words.</summary>
    public Label[] mPieces = null!;
    public SceneObject mNobody = null!;

    private IReadOnlyDictionary<int, Card> mCards = new Dictionary<int, Card>();

    public override void OpenWindow()
    {
        base.OpenWindow();
        mPlayerName.Text = playerName.Length > 0 ? playerName : "Team";
        Show(new Dictionary<int, Card>());
        mNobody.SetActive(false);
        Ask();
    }

    public void onClickClose() => LeadBack();

    public void onClickHero(SceneObject obj)
    {
        if (int.TryParse(obj.Name, out var slot) && slot != mCurSelIndex && mCards.ContainsKey(slot))
            Choose(slot);
    }

    protected override Card? HeroAt(int slot) => mCards.GetValueOrDefault(slot);

    protected override void ShowEquipment(Card? hero)
    {
        base.ShowEquipment(hero);
        foreach (var (slot, cell) in mEquips.Index())
        {
            // What could be done there is up to somebody else, and so is the level that it takes.
            cell.canLevelUpImagePrompt?.SetActive(false);
            cell.Lock(false);
            cell.mEffect.SetActive(false);
            mPieces[slot].Text = WornBy(hero, slot) is { } piece
                ? $"{Card.GetContentForOneColorWithPropsQuality(piece.Quality, piece.Name)}\n"
                    + string.Join("  ", piece.Attributes.Select(static a => UGUI_HeroEquipUI.GetEquipValueStr(a.Key, a.Value).Trim()))
                : "";
        }
    }

    private void Ask()
    {
        if (RobotData is { } robot)
            Show(HeroesOf(robot));
        else
            Client?.viewPlayer(uuid);
    }

    [Hears]
    internal void OnViewPlayer(string uuid, IReadOnlyDictionary<int, Card> cards)
    {
        if (RobotData is null && uuid == UGUI_ViewFormationMainUI.uuid)
            Show(cards);
    }

    private void Show(IReadOnlyDictionary<int, Card> cards)
    {
        mCards = cards;
        for (var slot = 0; slot < mHeros.Length; slot++)
            ShowPlace(mHeros[slot], HeroAt(slot));
        mNobody.SetActive(cards.Count == 0);
        Choose(HeroAt(mCurSelIndex) is null ? cards.Keys.DefaultIfEmpty(-1).Min() : mCurSelIndex);
    }

    private void Choose(int slot)
    {
        Mark(slot);
        ShowHero(HeroAt(slot));
    }

    [Forwarded]
    public sealed class Arguments : WindowArguments
    {
        /// <summary>Whose team it is.</summary>
        public string uuid = "";
        public string playerName = "";

        /// <summary>The row of a robot, whom the server knows nothing more of than the rankings do.</summary>
        public Json? RobotData;
    }
}
