namespace Game;

public partial class UGUI_FightUI
{
    /// <summary>A hero of the player's side with its head; the locks last while another one is steered.</summary>
    public sealed class ActorHeadInfo
    {
        private PlacedActor placed;

        public ActorBase? actor { get => placed.Actor; set => placed = new PlacedActor(value); }
        public UGUI_FightUIHeadElement? element;
        public bool isSkillLocked;
        public bool isCommonLocked;
    }
}
