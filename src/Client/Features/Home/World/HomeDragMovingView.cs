using Tarvo.Core;

namespace Tarvo.View.Home;

/// <summary>Background and seals, moved by one drag.</summary>
public sealed class HomeDragMovingView(Drag drag) : BaseView
{
    Place DragMovingTransform => Place;

    protected override void OnEnabled()
    {
        drag.SetCamera(Camera.Main);
        drag.SetMove(DragMovingTransform, isMove: true, isReset: false, isCenterFocus: false);
    }
}
