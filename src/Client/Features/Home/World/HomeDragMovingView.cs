using Tarvo.Core;

namespace Tarvo.View.Home;

/// <summary>The background and the seals, which are dragged together.</summary>
public sealed class HomeDragMovingView(Drag drag) : BaseView
{
    Place DragMovingTransform => Place;

    protected override void OnEnabled()
    {
        drag.SetCamera(Camera.Main);
        drag.SetMove(DragMovingTransform, isMove: true, isReset: false, isCenterFocus: false);
    }
}
