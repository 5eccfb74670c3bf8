namespace Encore.Engine;

/// <summary>
/// Tells which of the mixed samples is being heard. A device takes samples in gulps, at moments that jitter; this clock runs
/// evenly between them and never backwards.
/// </summary>
/// <param name="latency">Samples that the device keeps in its buffer.</param>
internal sealed class PlaybackClock(double latency)
{
    private const double LargestDrift = 0.1 * Mixer.Rate;
    private const double Correction = 0.05;
    private const double SameGulp = 0.002;

    private readonly Lock gate = new();
    private double taken, gulpStart, gulpAt, heard, heardAt;

    /// <summary>The moment of the device's last request, in seconds.</summary>
    public double LastTaken => gulpAt;

    /// <summary>The device took samples at that moment.</summary>
    public void Take(int samples, double now)
    {
        lock (gate)
        {
            if (now - gulpAt > SameGulp) (gulpStart, gulpAt) = (taken, now);
            taken += samples;
        }
    }

    /// <summary>How many of the samples taken have not been heard yet.</summary>
    public double GetWaiting(double now)
    {
        lock (gate)
        {
            var measured = gulpStart - latency + (now - gulpAt) * Mixer.Rate;
            var even = heard + (now - heardAt) * Mixer.Rate;
            var drift = measured - even;
            even = Math.Abs(drift) > LargestDrift ? measured : even + drift * Correction;
            heard = Math.Clamp(even, heard, taken);
            heardAt = now;
            return taken - heard;
        }
    }
}
