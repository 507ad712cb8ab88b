using System.Numerics;

namespace Tarvo.Shared;

/// <summary>Keeps a panel clear of notches and round corners. A window has none, so there it fills the screen.</summary>
/// <param name="childUI">Scaled down by the height of the safe area relative to the screen.</param>
public sealed class SafeAreaManager(bool left = true, bool right = true, bool top = true, bool bottom = true, SceneObject? childUI = null)
    : Component
{
    public bool IsInitialized { get; private set; }

    protected override void OnStarted()
    {
        var screen = Stage.Current.Screen;
        var (safe, size) = (screen.SafeArea, screen.Size);
        Place.AnchorMin = new Vector2(left ? safe.Min.X / size.X : 0, bottom ? safe.Min.Y / size.Y : 0);
        Place.AnchorMax = new Vector2(right ? safe.Max.X / size.X : 1, top ? safe.Max.Y / size.Y : 1);
        ApplyUIScale(safe.Height / size.Y);
        IsInitialized = true;
    }

    void ApplyUIScale(float share) => childUI?.Place.LocalScale = new Vector3(share);
}
