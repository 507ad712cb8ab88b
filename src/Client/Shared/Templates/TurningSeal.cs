using Mirel.Engine;
using Tarvo.View;

namespace Tarvo.Shared;

/// <summary>A seal with both its sides: turn the object about its upright axis, and the back comes round.</summary>
sealed class TurningSeal : BaseView
{
    const float Size = 512;
    readonly Image _front = new() { TakesHits = false };
    readonly Image _back = new() { TakesHits = false };
    readonly (string Front, string Back) _addresses;

    public TurningSeal(string front, string back)
    {
        _addresses = (front, back);
        Place.Sized(Size, Size);
        _front.Place.Stretch();
        _back.Place.Stretch();
        // Seen from behind everything is mirrored, so the back is made the wrong way round.
        _back.Place.LocalScale = new(-1, 1, 1);
        this.Put(_back.Named("Back").Hidden(), _front.Named("Front"));
    }

    protected override void OnCreated()
    {
        _initializeState.Value = InitializeState.Start;
        Load().Forget();
    }

    async Task Load()
    {
        await Task.WhenAll(SetImage(_front, _addresses.Front), SetImage(_back, _addresses.Back));
        _initializeState.Value = InitializeState.Finish;
    }

    protected override void OnAfterFrame()
    {
        var turn = 0f;
        for (var at = Object; at is not null; at = at.Parent!)
            turn += at.Place.LocalRotation.Y;
        var isFront = MathF.Cos(turn * MathF.PI / 180) >= 0;
        (_front.Object.Active, _back.Object.Active) = (isFront, !isFront);
    }
}
