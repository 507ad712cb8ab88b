/*
 * Pairs a sound kind with its clip, so that SystemSEData can search by kind.
 */
namespace Tarvo.Data.Container;

public sealed record SEDataPack(SystemSEData.Kind Kind, AudioClip AudioClip);
