/*
 * Pairs an event with the values it carried and compares them with a row's trigger columns to
 * decide whether that row starts.
 */
namespace Game;

public static partial class GuideDef
{
    /// <summary>Something that happened and was not looked at yet.</summary>
    public readonly record struct STriggerWait(EGuideTriggerType triggerType, int nParam, string strParam)
    {
        /// <summary>
        /// The id case stands first because it must match whatever trigger type the row has.
        /// </summary>
        public bool Starts(SGuideNodeConfig node) => triggerType switch
        {
            EGuideTriggerType.EGT_APPOINT => nParam == node.ID,
            _ when triggerType != node.TriggerType => false,
            EGuideTriggerType.EGT_AUTO_TRIGGER => true,
            EGuideTriggerType.EGT_LEVEL_UP => nParam == node.TriggerParam,
            EGuideTriggerType.EGT_STRING_TRIGGER => strParam == node.TriggerStrParam,
            EGuideTriggerType.EGT_PARAMS_TRIGGER => strParam == node.TriggerStrParam && nParam == node.TriggerParam,
            _ => false,
        };
    }
}
