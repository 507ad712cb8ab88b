namespace Tarvo.Data.Enum.Share;

/// <summary>Screens that share the seal views.</summary>
public static class SceneCategoryEnum
{
    public enum SCENE_CATEGORY
    {
        SealList = 0,
        DeckEdit = 1,
    }
}
