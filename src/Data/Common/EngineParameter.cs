namespace Tarvo.Data.Const;

public static class EngineParameter
{
    /// <summary>Sprite pixels for each unit of the world.</summary>
    public const int PIXEL_PER_UNIT = 100;
}
