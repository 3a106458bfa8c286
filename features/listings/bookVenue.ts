import { postBooking } from '@/core/api/endpoints/listings';
import { outcomeOf } from '@/core/api/envelope';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { onMemberSwitch } from '@/core/services/switchMember';
import type { EnhancedScreenProps } from '@/ui/kit/screen/screenProps';
import { sendForm } from '@/ui/kit/screen/sendForm';

type Booking = Parameters<typeof postBooking>[0];

/**
 * The keys (venue and times) of the bookings that got no response. The service may have accepted them. The app can't check
 * this, because the service has no list of bookings.
 */
const unansweredBookings = new Set<string>();
onMemberSwitch(() => unansweredBookings.clear());

const MAYBE_BOOKED_MESSAGE =
  'This date is taken, maybe by you: your first request may have gone through even though you saw an error. Please check your email.';

/**
 * Sends a booking, and opens a screen with the result. Shows an alert instead if there is no response, or if the service refuses
 * a booking that it may have accepted before. The form then stays open.
 */
export async function bookVenue(screen: EnhancedScreenProps, booking: Booking): Promise<void> {
  const key = `${booking.id_ads} ${booking.start_date} ${booking.end_date}`;
  const showResult = (status: 'SUCCESS' | 'FAILED') => screen.navigateTo('VenueBookingResultScreen', { status });
  const response = await sendForm(screen, postBooking, booking, {
    onFailure: (failure) => {
      if (outcomeOf(failure) === 'none') {
        unansweredBookings.add(key);
        alertMessage();
      }
      // The service refuses this booking, maybe because it has accepted the same one before, but its response was lost.
      else if (unansweredBookings.has(key)) alertMessage('Venue Booking', MAYBE_BOOKED_MESSAGE);
      else showResult('FAILED');
    },
  });
  if (!response) return;
  unansweredBookings.delete(key);
  // Only the code 200 means that the venue is booked. Other success codes mean that the service has understood the request,
  // but not booked the venue.
  showResult(Number(response.code) === 200 ? 'SUCCESS' : 'FAILED');
}
