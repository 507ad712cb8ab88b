using Mirel.MVRP.Data;

namespace Tarvo.Interface;

/// <summary>A dialog that can lay out a copy of itself for screenshots.</summary>
public interface IScreenshotObject
{
    void InitializeForScreenshot(DialogData data);
}
