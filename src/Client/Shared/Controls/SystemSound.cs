/*
 * Plays a system sound once on a given source, or logs an error when there is none.
 */
using Tarvo.Data.Container;

namespace Tarvo.Shared;

/// <summary>Helps buttons and toggles to play sounds.</summary>
static class SystemSound
{
    public const string NoSource = "AudioSourceが設定されていません。";

    public static void Play(AudioSource? source, SystemSEData? data, CustomButton.SE_TYPE type)
    {
        // The cast keeps the number, so both enums must agree by value; a missing clip stays
        // silent.
        if (source is null)
            Log.Error(NoSource);
        else if ((data ?? SystemSounds.Data).GetSeData((SystemSEData.Kind)type) is { } clip)
            source.PlayOneShot(clip);
    }
}
