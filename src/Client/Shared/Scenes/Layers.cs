namespace Tarvo.Shared;

/// <summary>The sorting orders of the canvases, back to front. An error is never hidden by the loading screen that it is about.</summary>
static class Layers
{
    public const int Screen = 0;
    public const int TutorialCover = 90;
    public const int Dialogs = 100;
    public const int TutorialShade = 150;
    public const int TutorialLight = 155;
    public const int TutorialFocus = 160;
    public const int TutorialTalk = 170;
    public const int TutorialPointer = 175;
    public const int TutorialDialogs = 180;
    public const int TutorialErrors = 190;
    public const int TapGuard = 200;
    public const int LoadingScene = 300;
    public const int Overlay = 400;
    public const int Toasts = 500;
    public const int TopDialogs = 600;
    public const int TapEffects = 700;
}
