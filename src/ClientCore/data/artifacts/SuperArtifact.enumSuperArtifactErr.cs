/*
 * Lists the outcomes of super artifact actions; success is 1, so a default value of 0 is not
 * success.
 */
namespace ClientCore;

public static partial class SuperArtifact
{
    public enum enumSuperArtifactErr
    {
        Err_Unknow = 0,
        Err_OK = 1,
        Err_UnInvoke = 2,
        Err_UnMaterial = 3,
        Err_UnEnchantLv = 4,
        Err_MaxEnchantLv = 5,
        Err_PreArtifacUnInvake = 6,
    }
}
