/*
 * Records the chosen sounds and writes what is needed to judge them into a folder: one sheet of
 * spectrograms, a wave file for each sound and a table on the console. Save records them all
 * first, since the sheet needs them together, then goes through them in order for files and
 * figures.
 */
namespace Band;

/// <summary>Lets people judge their work: figures, a picture, and files that every player opens.</summary>
static class Report
{
    public static void Save(Recording[] recordings, string folder)
    {
        Directory.CreateDirectory(folder);
        Stereo[] sounds = new Stereo[recordings.Length];
        // Each turn fills its own slot, so no lock is needed and the order of the recordings is
        // kept.
        Parallel.For(0, sounds.Length, i => sounds[i] = Studio.Record(recordings[i]));
        SpectrogramSheet.Save([.. recordings.Select(recording => recording.Name)], sounds, Path.Combine(folder, "spectrograms.png"));
        Console.WriteLine("sound       seconds   LUFS  peak dB  centre Hz  % <150 Hz  % 1-2.5 kHz  4 kHz against 500 Hz, dB");
        for (int i = 0; i < sounds.Length; i++)
        {
            SaveWave(sounds[i], Path.Combine(folder, recordings[i].Name + ".wav"));
            Console.WriteLine($"{recordings[i].Name,-10}{Figures(sounds[i])}");
        }
    }

    static string Figures(Stereo sound)
    {
        double[] power = Spectrum.Mean(sound.Mono());
        // The mean pitch, weighted by power: equal power at 100 and 300 Hz gives 200. The power
        // holds half as many lines as the stretch had samples, hence the doubling.
        double centre = power.Select((line, i) => line * Spectrum.HertzOf(i, power.Length * 2)).Sum() / power.Sum();
        return $"{sound.Seconds,9:0.00}{Loudness.Of(sound),7:0.0}{Loudness.Decibels(Loudness.TruePeak(sound)),9:0.0}{centre,11:0}"
            + $"{Spectrum.Share(power, 0, 150),11:0.0}{Spectrum.Share(power, 1000, 2500),13:0.0}{Brightness(power),27:0.0}";
    }

    /// <summary>The octave round 4 kHz against the one round 500 Hz.</summary>
    static double Brightness(double[] power) =>
        10 * Math.Log10(Spectrum.Share(power, 2828, 5657) / Spectrum.Share(power, 354, 707));

    static void SaveWave(Stereo sound, string path)
    {
        using BinaryWriter file = new(File.Create(path));
        short[] left = QoaWriter.Whole(sound.Left), right = QoaWriter.Whole(sound.Right);
        const int frameBytes = 4;
        file.Write("RIFF"u8);
        // Counts what follows this number: 4 bytes for WAVE, 24 for the format, 8 for the head of
        // the data, then the data. 1000 frames give 4036.
        file.Write(36 + frameBytes * left.Length);
        file.Write("WAVEfmt "u8);
        // The length of what follows; whole numbers, two channels; bytes a second; bytes a frame, bits a sample.
        foreach (int number in (int[])[16, 1 | 2 << 16, Wave.Rate, Wave.Rate * frameBytes, frameBytes | 16 << 16]) file.Write(number);
        file.Write("data"u8);
        file.Write(frameBytes * left.Length);
        // The channels alternate within each frame, left first.
        for (int i = 0; i < left.Length; i++)
        {
            file.Write(left[i]);
            file.Write(right[i]);
        }
    }
}
