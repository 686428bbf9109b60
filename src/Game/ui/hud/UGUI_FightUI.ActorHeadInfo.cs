namespace Game;

public partial class UGUI_FightUI
{
    /// <summary>A hero of the player's side with its head; the locks last while another one is steered.</summary>
    public sealed class ActorHeadInfo
    {
        public ActorBase? actor;
        public UGUI_FightUIHeadElement? element;
        public bool isSkillLocked;
        public bool isCommonLocked;
    }
}
